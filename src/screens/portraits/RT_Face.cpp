/*
 * Shows a talking bust. Load picks the skin by character ID, seats the skeleton and starts the
 * calm mood, and Act then changes mood and mouth on track 0.
 */
#include "screens/portraits/RT_Face.h"

#include "combat/rules/Looks.h"
#include "core/view/Skeletons.h"
#include "data/Hooks.h"
#include "data/monsters/MonsterInfo.h"
#include "data/npcs/NPCInfo.h"
#include "data/squad/CharInfo.h"

COMPONENT(RT_Face);

namespace {

constexpr std::string_view Busts = "Busts", Calm = "Calm", Talking = "Talk";
constexpr float MoodMix = 0.2f;

std::string LookOf(std::string_view charID) {
  // Squad members are looked up first, then NPCs, then monsters. An ID found nowhere gives an
  // empty name.
  if (const CharInfo* const member = CHAR_INFO::Get(charID)) return member->Icon();
  if (const NPCInfo* const npc = NPC_INFO::Get(charID)) return NPC_INFO::GetResource(*npc, npc->StartGrade());
  const MonsterInfo* const foe = MONSTER_INFO::Get(charID);
  return foe ? foe->Skin() : "";
}

}  // namespace

bool RT_Face::Load(std::string_view charID, int) {
  CharID = charID;
  Anim = GameUtil::LoadAnim(Busts, Busts, Trans(), {}, 1, {});
  if (!Anim || !Anim->Skin(LookOf(charID))) return false;
  Stage().Seat(Anim);
  Act(Calm, false);
  return true;
}

void RT_Face::Act(std::string_view mood, bool isTalking) {
  // A mood that the skeleton has no clip for falls back to calm.
  if (!Extension::IsValidClip(Anim, mood)) mood = Calm;
  // On the low setting a portrait is a single picture, whose mouth would stay open.
  const bool moves = isTalking && !Hooks::IsLowSpec();
  // The talking clip is named after the mood, so "Calm" becomes "CalmTalk".
  const SkeletonClip* const clip = Extension::GetAnim(Anim, std::string(mood).append(moves ? Talking : ""));
  // A clip that is already running isn't set again, since that would restart it.
  if (clip && !Anim->Tracks.IsCurrent(0, *clip)) Anim->Tracks.Set(0, *clip, true).MixDuration = MoodMix;
}

void RT_Face::Remove() {
  if (Anim) Anim->Host().DestroyNow();
  Portrait::Remove();
}
