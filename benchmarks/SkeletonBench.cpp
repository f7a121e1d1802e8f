/*
 * Measures one frame of posing 64 skeletons that share one parsed `SkeletonData`. `Figure` writes
 * that skeleton as JSON and parses it. `Posing` gives each figure followers on some bones, one
 * more that drives the aim, and two tracks held in the middle of a mix. A measured frame moves the
 * time, then the aim targets, and then advances all skeletons at once.
 */
#include "benchmarks/Bench.h"
#include "engine/scene/Scene.h"
#include "engine/scene/Time.h"
#include "engine/skeleton/BoneFollowers.h"

namespace {

// Four limbs of six bones on one root, a few of them with the names that aiming looks for. Each clip has eight keys a
// bone.
std::shared_ptr<const SkeletonData> Figure() {
  static constexpr std::string_view known[] = {"body", "aim", "gun1", "mag", "head", "aim_target"};
  const auto name = [](int bone) { return bone < 6 ? std::string(known[bone]) : "bone" + std::to_string(bone); };
  std::string bones = R"(["root","",0,0,0])", turns;
  for (int bone = 0; bone < 24; ++bone) {
    // Bones 0, 6, 12 and 18 start a limb on the root. Bone 5, "aim_target", hangs on the root too,
    // and bone 4, "head", on "body". The others continue the bone before, so bone 8 hangs on
    // "bone7".
    const std::string parent = bone % 6 == 0 || bone == 5 ? "root" : name(bone == 4 ? 0 : bone - 1);
    bones += ",[\"" + name(bone) + "\",\"" + parent + "\",0,-20," + std::to_string(bone) + "]";
    turns += (bone ? ",\"" : "\"") + name(bone) + "\":[[0,0]";
    // Key 3, for example, is a turn of 15 at the time 0.375.
    for (int key = 1; key < 8; ++key) turns += ",[" + std::to_string(key / 8.) + "," + std::to_string(key * 5) + "]";
    turns += "]";
  }
  std::string clips;
  for (const char* clip : {"a", "b", "c", "d"})
    clips += (clips.empty() ? "\"" : ",\"") + std::string(clip) + R"(":{"time":1,"events":[[0,"step"]],"turn":{)" +
             turns + "}}";
  return SkeletonData::Parse("{\"bones\":[" + bones + "],\"slots\":[],\"skins\":{},\"clips\":{" + clips + "}}",
                             nullptr);
}

std::vector<Bench::Line> Posing() {
  Time::Reset();
  const auto data = Figure();
  std::vector<Object*> targets;
  for (int i = 0; i < 64; ++i) {
    Skeleton& s = Object::Create("figure").Add<Skeleton>();
    s.Data(data);
    BoneFollowers& followers = s.Host().Add<BoneFollowers>();
    for (const char* path : {"body", "head", "body/aim/gun1", "bone12", "bone18"})
      followers.Find(path, *followers.Root());
    targets.push_back(followers.Find("aim_target", *followers.Root(), BoneFollowers::Mode::Drive));
    for (int track = 0; track < 2; ++track) s.Tracks.Set(track, data->Clips[static_cast<size_t>(track)], true);
    s.Advance(0.1f);
    // The mix has to outlast the measurement: 99 frames of 1/60 s take 1.65 s, far less than 1000.
    for (int track = 0; track < 2; ++track)
      s.Tracks.Set(track, data->Clips[static_cast<size_t>(track) + 2], true).MixDuration = 1000;
  }
  const double ms = Median(
      [&] {
        Time::Advance(1 / 60.);
        for (Object* const target : targets) target->Position({3, 1});
        Skeleton::AdvanceAll();
      },
      99);
  Scene::Clear();
  return {{"64 skeletons of 25 bones, two tracks mixing, aiming", ms, "ms", 0.5}};
}

const Bench posing(Posing);

}  // namespace
