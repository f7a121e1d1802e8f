/*
 * Builds a figure's shared data from its JSON text. `Load` fetches the text and the atlas, `Parse`
 * runs the parser, and `SkeletonReader` fills one `SkeletonData` section by section. Names turn
 * into indexes while reading, so bones have to come first, and slots before skins and clips.
 * Bones, slots and skins are required, while the other sections may be missing. An unknown name or
 * a missing required value throws, and `Parse` turns that into a log line and null.
 */
#include <simdjson.h>

#include <algorithm>

#include "engine/base/Log.h"
#include "engine/base/Resources.h"
#include "engine/draw/Atlas.h"
#include "engine/skeleton/SkeletonData.h"

using simdjson::dom::element;

namespace {

constexpr float RuleSize = 4;  // how many times as large rules think figures are

float Number(element value) { return static_cast<float>(double(value)); }
// Only a failed lookup gives `otherwise`; a field that is there but isn't a number throws.
float Number(simdjson::simdjson_result<element> value, float otherwise) {
  return value.error() ? otherwise : Number(value.value());
}
std::string Text(element value) { return std::string(std::string_view(value)); }

}  // namespace

class SkeletonReader {
 public:
  SkeletonReader(const Atlas* pictures, float scale) : pictures_(pictures), scale_(scale) {}

  std::shared_ptr<const SkeletonData> Read(element file) {
    // The data shares ownership of the atlas, so the atlas must itself be held by a shared
    // pointer.
    if (pictures_) data_->Pictures = pictures_->shared_from_this();
    // `unit_` is set before anything is read, as `Place` multiplies by it. With the default scale
    // of 0.25, `scale_ * RuleSize` is 1, and a file scale of 2 then halves the figure.
    data_->UnitsPerPoint = unit_ = scale_ * RuleSize / Number(file["scale"], 1) / PointsPerUnit;
    ReadBones(file["bones"]);
    ReadSlots(file["slots"]);
    ReadSkins(file["skins"]);
    Each(file["points"], [this](std::string_view name, element v) {
      data_->Points.push_back({std::string(name), Bone(v.at(0)), Place(v.at(1), v.at(2))});
    });
    Each(file["boxes"], [this](std::string_view name, element v) {
      // The file gives the upper left corner, but the area starts at the lower one: at a unit of
      // 1, a y of -10 and a height of 30 become 10 - 30 = -20, and the area goes from -20 up to
      // 10.
      const Vec2 upperLeft = Place(v.at(1), v.at(2)), size = Vec2{Number(v.at(3)), Number(v.at(4))} * unit_;
      data_->Boxes.push_back({std::string(name), Bone(v.at(0)), {upperLeft.x, upperLeft.y - size.y, size.x, size.y}});
    });
    Each(file["clips"], [this](std::string_view name, element v) { ReadClip(name, v); });
    data_->PrepareAim();
    return data_;
  }

 private:
  template <class Call>
  static void Each(simdjson::simdjson_result<element> object, Call call) {
    // A missing section, or one that isn't an object, is skipped without a word.
    simdjson::dom::object fields;
    if (object.get(fields) != simdjson::SUCCESS) return;
    for (const auto [name, value] : fields) call(name, value);
  }
  template <class Call>
  static void EachItem(simdjson::simdjson_result<element> list, Call call) {
    simdjson::dom::array items;
    if (list.get(items) != simdjson::SUCCESS) return;
    for (const element item : items) call(item);
  }

  Vec2 Place(element x, element y) const { return Vec2{Number(x), -Number(y)} * unit_; }
  int Bone(element name) const { return Known(data_->FindBone(std::string_view(name)), std::string_view(name)); }
  int Slot(std::string_view name) const { return Known(data_->FindSlot(name), name); }
  static int Known(int index, std::string_view name) {
    if (index < 0) throw std::runtime_error("unknown bone or slot " + std::string(name));
    return index;
  }

  void ReadBones(simdjson::dom::array bones) {
    for (const element b : bones) {
      const bool top = std::string_view(b.at(1)).empty();
      const BonePose rest{Place(b.at(2), b.at(3)), -Number(b.at(4))};
      // A parent is searched among the bones read so far, so it has a smaller index than its
      // children. `PrepareAim` and the last step of `ReadClip` rely on this. A parent that comes
      // later counts as unknown.
      data_->Bones.push_back({Text(b.at(0)), top ? -1 : Bone(b.at(1)), rest});
    }
  }

  void ReadSlots(simdjson::dom::array slots) {
    for (const element s : slots) {
      const std::string name = Text(s.at(0));
      // An empty third text is kept, and no attachment is ever found for it.
      data_->Slots.push_back({name, Bone(s.at(1)), simdjson::dom::array(s).size() > 2 ? Text(s.at(2)) : name});
    }
  }

  void ReadSkins(simdjson::dom::object skins) {
    const auto all = std::make_shared<SkeletonSkin>();
    bool standard = false;
    for (const auto [name, slots] : skins) {
      const auto skin = std::make_shared<SkeletonSkin>();
      skin->Name = name;
      for (const auto [slotName, value] : simdjson::dom::object(slots)) {
        const int slot = Slot(slotName);
        if (value.is_object())
          for (const auto [attachment, sprite] : simdjson::dom::object(value))
            skin->Set(slot, attachment, Picture(std::string_view(sprite)));
        else
          skin->Set(slot, slotName, Picture(skin->Name + "/" + std::string(slotName)));
      }
      all->Add(*skin);
      const bool first = name == "default";
      data_->Skins.insert(first ? data_->Skins.begin() : data_->Skins.end(), skin);
      standard = standard || first;
    }
    all->Name = "default";
    if (!standard) data_->Skins.insert(data_->Skins.begin(), all);
    // Without a standard skin the common one is empty but not null, since `FindAttachment` follows
    // the pointer. With `all` in its place, a figure would borrow from other skins what its own
    // lacks.
    data_->Common = standard ? data_->Skins.front() : std::make_shared<SkeletonSkin>();
  }

  std::shared_ptr<const Sprite> Picture(std::string_view name) const {
    if (!pictures_) return nullptr;
    auto sprite = pictures_->Find(name);
    // A missing picture doesn't stop the loading; the attachment stays known and shows nothing.
    if (!sprite) Log::Error("Atlas " + pictures_->Name() + " lacks the picture " + std::string(name));
    return sprite;
  }

  void ReadClip(std::string_view name, element v) {
    SkeletonClip& clip = data_->Clips.emplace_back();
    clip.Name = name;
    // `time` is the one field that a clip can't do without.
    clip.Duration = Number(v["time"]);
    clip.Stride = Number(v["stride"], 0) * unit_;
    clip.Aims = Number(v["aims"], 1);
    EachItem(v["events"], [&](element e) { clip.Events.push_back({Number(e.at(0)), Text(e.at(1))}); });
    Each(v["turn"], [&](std::string_view bone, element keys) {
      std::vector<std::pair<float, float>> list;
      for (const element k : simdjson::dom::array(keys)) list.emplace_back(Number(k.at(0)), -Number(k.at(1)));
      clip.Turn(Known(data_->FindBone(bone), bone), std::move(list));
    });
    Each(v["move"], [&](std::string_view bone, element keys) {
      std::vector<std::pair<float, Vec2>> list;
      for (const element k : simdjson::dom::array(keys)) list.emplace_back(Number(k.at(0)), Place(k.at(1), k.at(2)));
      clip.Move(Known(data_->FindBone(bone), bone), std::move(list));
    });
    Each(v["show"], [&](std::string_view slot, element keys) {
      for (const element k : simdjson::dom::array(keys))
        clip.Changes.push_back({Number(k.at(0)), Slot(slot), Text(k.at(1))});
    });
    // Stable sorting keeps the file's order at equal times, so of two changes of one slot at the
    // same moment, the later one in the file wins. The keys of bones aren't sorted here and must
    // be in order in the file.
    std::ranges::stable_sort(clip.Events, {}, &SkeletonClip::Mark::Time);
    std::ranges::stable_sort(clip.Changes, {}, &SkeletonClip::Change::Time);
    // With `only`, no bone is held at first; without it, every bone is.
    clip.Holds.assign(data_->Bones.size(), v["only"].error() != simdjson::SUCCESS);
    EachItem(v["only"], [&](element bone) { clip.Holds[static_cast<size_t>(Bone(bone))] = 1; });
    // One pass is enough, since a parent's entry is final before its children are looked at: if
    // `only` names bone 1, its child 2 becomes held, and after that the child 5 of bone 2.
    for (size_t b = 0; b < data_->Bones.size(); ++b)
      if (const int parent = data_->Bones[b].Parent; parent >= 0 && clip.Holds[static_cast<size_t>(parent)])
        clip.Holds[b] = 1;
  }

  const Atlas* pictures_;
  float scale_, unit_ = 1;
  std::shared_ptr<SkeletonData> data_ = std::make_shared<SkeletonData>();
};

std::shared_ptr<const SkeletonData> SkeletonData::Parse(std::string_view json, const Atlas* pictures, float scale) {
  try {
    simdjson::dom::parser parser;
    // The parser owns the document and goes away at the end of this block, so the reader copies
    // the texts it keeps.
    return SkeletonReader(pictures, scale).Read(parser.parse(json.data(), json.size()));
  } catch (const std::exception& e) {
    Log::Error(std::string("This is no skeleton: ") + e.what());
    return nullptr;
  }
}

std::shared_ptr<const SkeletonData> SkeletonData::Load(std::string_view name, std::string_view atlas, float scale) {
  const auto file = Resources::Text("Anims/" + std::string(name));
  // The atlas returned here lives until `Parse` is done; after that, the share that the data took
  // keeps it.
  return file ? Parse(*file, Atlas::Load(atlas).get(), scale) : nullptr;
}
