// What the tables take from the drawn figures, and whether a figure has what they name of it.
#include <algorithm>

#include "core/text/Format.h"
#include "tools/pack/Figure.h"
#include "tools/pack/tables/Checks.h"
#include "tools/pack/tables/TableView.h"

namespace Pack {
namespace {

// Splitting an empty text would give one empty name, which would then be looked up and refused.
// The parts are views into `list`, so its text has to outlive them.
std::vector<std::string_view> Parts(std::string_view list) {
  return list.empty() ? std::vector<std::string_view>() : Split(list, '&');
}

// The game picks the clips of a character by the hand type of his weapon too.
std::string_view CategoryOf(std::string_view hand) {
  // The category has another name than the hand type in these two cases.
  if (hand == "Gun_1H") return "Gun_1HP";
  if (hand == "Knife") return "Knife_2M";
  // These three are categories by their own name. Everything else, an empty hand type included,
  // falls back to "Gun_2H".
  return hand == "Gun_UH" || hand == "Gun_RL" || hand == "Heli" ? hand : "Gun_2H";
}

// Reads each figure once and then compares the tables with them. A rig without a readable figure
// has no entry in `figures_`, and the checks pass over whatever refers to it instead of reporting
// every name.
class RigChecker {
 public:
  RigChecker(Packer& packer, const Tables& tables)
      : packer_(packer), tables_(tables), rigs_(View("SkeletonInfo")), clips_(View("AnimInfo")) {
    for (const TableRow& rig : rigs_.Rows())
      if (std::optional<Figure> figure = Figure::Read(packer, rigs_.Text(rig, "Asset")))
        figures_.emplace(rig.Cells[0], std::move(*figure));
  }

  // SlotIDArray lists ids of sets, and a set is all the rows of CharSlotInfo with that SlotID; the
  // figure needs the slot of each.
  void Rigs() const {
    const TableView slots = View("CharSlotInfo");
    for (const TableRow& rig : rigs_.Rows())
      if (const Figure* const figure = FigureOf(rig.Cells[0])) {
        for (const std::string_view set : Parts(rigs_.Text(rig, "SlotIDArray")))
          for (const TableRow& slot : slots.Rows())
            if (slots.Text(slot, "SlotID") == set)
              Slot(rig, *figure, slots.Text(slot, "Name"), slots.Text(slot, "Attachment"));
        Sounds(rig, *figure);
      }
  }

  // The game fires when the clip says so: without the event it never does, and with two it does twice.
  void Attacks() const {
    for (const TableRow& row : clips_.Rows()) {
      // Only `type` is a reference; `clip` is a string of its own, put together by `ClipOf`.
      const std::string &type = clips_.Text(row, "Clip"), clip = ClipOf(row);
      const bool throws = type == "Throw";
      if (!throws && type != "Shoot" && type != "Shoot_NoAim") continue;
      // For a shot both events count towards the same total, so a clip with one "shoot" and one
      // "slash" has two and is refused.
      const auto releases = [&](std::string_view event) {
        return throws ? event == "throw" : event == "shoot" || event == "slash";
      };
      // A clip may be drawn for several rigs, and each is judged by its own events. A rig that
      // lacks the clip isn't at fault here.
      for (const auto& [rig, figure] : figures_)
        if (const auto found = figure.Clips.find(clip);
            found != figure.Clips.end() && std::ranges::count_if(found->second, releases) != 1)
          clips_.Refuse(
              row, "Value",
              Format("the clip {0} of {1} needs one event {2}", clip, rig, throws ? "throw" : "shoot or slash"));
    }
  }

  void Monsters() const {
    const TableView monsters = View("MonsterInfo"), weapons = View("WeaponInfo");
    for (const TableRow& row : monsters.Rows()) {
      const Figure* const figure = FigureOf(monsters.Text(row, "SkeletonID"));
      if (!figure) continue;
      Named(monsters, row, "Skin", "skin", figure->Skins);
      for (const std::string_view id : Parts(monsters.Text(row, "WeaponIDList")))
        if (const TableRow* const weapon = weapons.Find(id)) {
          // Built anew for each weapon, or the category of one weapon would still be there for the
          // next and hide a missing clip.
          std::vector<std::string_view> categories = Parts(monsters.Text(row, "AnimCategories"));
          categories.push_back(CategoryOf(weapons.Text(*weapon, "WeaponHandType")));
          // ReloadAni may be empty or "None", which `Plays` accepts as nothing to play.
          for (const std::string& type : {std::string("Shoot"), weapons.Text(*weapon, "ReloadAni")})
            if (!Plays(*figure, categories, type))
              monsters.Refuse(row, "WeaponIDList",
                              Format("{0} has no clip for the {1} of {2}", monsters.Text(row, "SkeletonID"), type, id));
        }
    }
  }

  // The idle columns name clips as the figure has them, so they are compared directly and not by
  // way of AnimInfo.
  void People() const {
    const TableView looks = View("CharSubInfo"), npcs = View("NPCAnimInfo");
    for (const TableRow& row : looks.Rows())
      if (const Figure* const figure = FigureOf(looks.Text(row, "SkeletonID")))
        for (const char* const column : {"Skin", "SkinHead"}) Named(looks, row, column, "skin", figure->Skins);
    for (const TableRow& row : npcs.Rows())
      if (const Figure* const figure = FigureOf(npcs.Text(row, "SkeletonID")))
        for (const char* const column : {"Idle", "Idle_RT", "Idle_RX"}) Named(npcs, row, column, "clip", figure->Clips);
  }

 private:
  TableView View(std::string_view table) const { return TableView::Of(packer_, tables_, table); }

  // The pointer stays valid as long as the checker, since `figures_` is filled only in the
  // constructor.
  const Figure* FigureOf(std::string_view rig) const {
    const auto found = figures_.find(rig);
    return found == figures_.end() ? nullptr : &found->second;
  }

  // A Path of "Run" and a Value of "a" make "Run/a"; without a Path it is just "a", with no slash
  // in front.
  std::string ClipOf(const TableRow& row) const {
    const std::string& path = clips_.Text(row, "Path");
    return (path.empty() ? "" : path + "/") + clips_.Text(row, "Value");
  }

  bool Plays(const Figure& figure, const std::vector<std::string_view>& categories, std::string_view type) const {
    // All three have to hold for the same row: the type, a clip that this figure has, and one of
    // the categories.
    return type.empty() || type == "None" || std::ranges::any_of(clips_.Rows(), [&](const TableRow& row) {
             return clips_.Text(row, "Clip") == type && figure.Clips.contains(ClipOf(row)) &&
                    std::ranges::count(categories, clips_.Text(row, "AnimCategory"));
           });
  }

  // A template because skins and clips are kept in different containers, of which only `contains`
  // is used. The table needs a SkeletonID column for the message.
  template <class Names>
  static void Named(const TableView& table, const TableRow& row, std::string_view column, std::string_view kind,
                    const Names& names) {
    for (const std::string_view name : Parts(table.Text(row, column)))
      if (!names.contains(name))
        table.Refuse(row, column, Format("{0} has no {1} {2}", table.Text(row, "SkeletonID"), kind, name));
  }

  // An empty attachment asks for the slot alone.
  void Slot(const TableRow& rig, const Figure& figure, const std::string& name, const std::string& attachment) const {
    const auto slot = figure.Slots.find(name);
    if (slot == figure.Slots.end())
      rigs_.Refuse(rig, "SlotIDArray", Format("{0} has no slot {1}", rig.Cells[0], name));
    else if (!attachment.empty() && !slot->second.contains(attachment))
      rigs_.Refuse(rig, "SlotIDArray",
                   Format("the slot {0} of {1} has no attachment {2}", name, rig.Cells[0], attachment));
  }

  // An event such as "snd:door" asks for the sound "door"; events without the prefix are passed
  // over.
  void Sounds(const TableRow& rig, const Figure& figure) const {
    constexpr std::string_view Prefix = "snd:";
    for (const auto& [clip, events] : figure.Clips)
      for (const std::string_view event : events)
        if (event.starts_with(Prefix) && !packer_.Known.Has("sound", event.substr(Prefix.size())))
          rigs_.Refuse(rig, "Asset",
                       Format("the clip {0} plays {1}, and there is no such sound", clip, event.substr(Prefix.size())));
  }

  // These two have to stay above the views: members are initialised in the order of their
  // declaration, and `View` already uses both for `rigs_` and `clips_`.
  Packer& packer_;
  const Tables& tables_;
  const TableView rigs_, clips_;
  Figure::ByName<Figure> figures_;  // by the id of their rig
};

}  // namespace

// Writes the hit boxes into the rows themselves, three cells for each part of the body: the bone,
// its Pos and its Size.
void MeasureHitBoxes(Packer& packer, const Schema::Table& table, std::vector<TableRow>& rigs) {
  constexpr std::pair<std::string_view, std::string_view> Columns[] = {
      {"head", "BoneHead"}, {"upper", "BoneBodyT"}, {"lower", "BoneBodyB"}};
  const TableView view(packer, table, rigs);
  for (TableRow& rig : rigs) {
    // Without a figure an empty one takes its place: it has no boxes to write, but cells filled by
    // hand are still refused.
    const Figure figure = Figure::Read(packer, view.Text(rig, "Asset")).value_or(Figure());
    for (const auto& [part, column] : Columns) {
      const size_t bone = view.Place(column), centre = view.Place(Format("{0}Pos", column)),
                   size = view.Place(Format("{0}Size", column));
      // Has to come before the cells are written below, or the measured values would themselves
      // look as if written by hand.
      for (const size_t cell : {bone, centre, size})
        if (!rig.Cells[cell].empty())
          view.Refuse(rig, cell, "hit boxes come from the drawing, see `marks` in art/figures/skeleton.py");
      const auto found = figure.Boxes.find(part);
      // A part that isn't drawn leaves its cells as they are, and the other parts still get
      // theirs.
      if (found == figure.Boxes.end()) continue;
      const Figure::Box& box = found->second;
      rig.Cells[bone] = box.Bone;
      // The centre is written with a third coordinate of 0, the size with two numbers only.
      rig.Cells[centre] = Format("({0:F4}, {1:F4}, 0)", box.Centre.x, box.Centre.y);
      rig.Cells[size] = Format("({0:F4}, {1:F4})", box.Size.x, box.Size.y);
    }
  }
}

void CheckRigs(Packer& packer, const Tables& tables) {
  // Without the rigs there is nothing to compare the other tables with.
  if (!tables.contains("SkeletonInfo")) return;
  const RigChecker checker(packer, tables);
  checker.Rigs();
  checker.Attacks();
  checker.Monsters();
  checker.People();
}

}  // namespace Pack
