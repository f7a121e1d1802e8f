/*
 * Turns a loaded or new save document into a state that can be played. `Init` drives this: its
 * steps repair values that a save may hold, add characters that the tables have and the save
 * lacks, let records prepare themselves, and then find the table rows and drone skills that aren't
 * saved. The order matters, because later steps read what earlier ones filled in. The cached rows
 * and skills don't follow a changed id or drone by themselves, so the matching `Update` method has
 * to be called after such a change.
 */
#include "save/UserData.h"

#include <set>

#include "data/GameType.h"
#include "data/squad/CharInfo.h"
#include "data/squad/FormationInfo.h"
#include "data/supports/DroneStatInfo.h"
#include "data/supports/TacticalInfo.h"
#include "data/weapons/FireTypeInfo.h"
#include "save/Hooks.h"
#include "save/items/UserItemData.h"

namespace {

constexpr int MostInSquad = 4;

// Nothing takes longer than an hour to be ready again. A time beyond that would keep it from the player for good.
void LimitWaits(UserData& data) {
  constexpr float longest = 3600;
  // End times are points on the game's clock, while remaining times are lengths, so they need
  // different limits. With a `TotalTime` of 1000, an `EndTime` of 9000 becomes 4600, and a buff
  // with 9000 left keeps 3600.
  const auto latest = static_cast<float>(data.GameTime.TotalTime) + longest;
  const auto limit = [&](UserActiveSkill& skill) {
    skill.EndTime = std::min(skill.EndTime, latest);
    skill.BuffTime = std::min(skill.BuffTime, latest);
  };
  for (UserChar& character : data.CharList) limit(character.ActiveSkill);
  for (UserGoliathNPC& walker : data.GoliathNPCList) limit(walker.ActiveSkill);
  for (UserTacticalNPC& support : data.TacticalNPCList) support.EndTime = std::min(support.EndTime, latest);
  for (UserBuff& buff : data.BuffList) buff.RemainTime = std::min(buff.RemainTime, longest);
  data.RadarRemainTime = std::clamp<double>(data.RadarRemainTime, 0, longest);
  data.REvent.RemainTime = std::clamp(data.REvent.RemainTime, 0.f, longest);
}

}  // namespace

void UserData::Init() {
  if (!Initialized) InitFirstRun();
  GameTime.Init();
  // The clock may have been wrong, and years ahead.
  AdsEndTime = std::clamp<int64_t>(AdsEndTime, 0, Hooks::ServerMs() + AdsCoolTime);
  for (float* const scale : {&Option.SoundScale, &Option.MusicScale}) *scale = std::clamp(*scale, 0.f, 1.f);
  Inventory.Init();
  InitCharacters();
  if (World.LastMapID.empty()) World.LastMapID = "1";
  InitRecords();
  // On a first `Init`, the characters' starting items are already in the inventory here, so adding
  // them calls none of these handlers.
  Subscribe();
  UpdateFireType();
  UpdateFormation();
  UpdateDroneSkills();
  CatchUpTutorials();
  DropShields();
  // The version is stamped last, so the steps above still see the one that the document was loaded
  // with.
  DataVersion = Version;
}

// `Initialized` is saved with the game, so a game that has been through this once skips it on
// later loads.
void UserData::InitFirstRun() {
  Initialized = true;
  const auto& formations = FORMATION_INFO::GetList(eFormationType::Normal);
  if (FormationID.empty() && !formations.empty()) FormationID = formations.front()->FormationID();
  GameTime.OnDay();
}

void UserData::InitCharacters() {
  // A character who is new in the tables reaches an old save this way. He joins at level 0 with
  // his item set equipped. One who is already listed is skipped, so he isn't given his items a
  // second time.
  for (const CharInfo& data : CHAR_INFO::Rows()) {
    const std::string id = data.CharID();
    if (CharList.Find(&UserChar::CharID, id)) continue;
    CharList.Add(UserChar::Create(id, 0))->SetLevel(0);
    for (const std::string& item : data.ItemSet)
      if (const auto added = Inventory.AddItem(item, 0, 0)) Inventory.Equip(added->Key(), id, 0);
  }
  const auto start = UnlockChar(GameType::StartCharID, 1);
  // A damaged save may have two people in one place, or somebody in a place that there isn't.
  std::set<int> taken;
  // The first in the list keeps a disputed place: of two people in place 2, `insert` fails for the
  // second, who gets 0, which is no place. Locked characters are caught before `insert`, so they
  // can't take a place from anybody.
  for (UserChar& character : CharList)
    if (!character.IsUnlock() || character.TeamSlot < 1 || character.TeamSlot > MostInSquad ||
        !taken.insert(character.TeamSlot).second)
      character.TeamSlot = 0;
  if (start && !CharList.Find(&UserChar::TeamSlot, 1)) start->TeamSlot = 1;  // nobody can play without a leader
}

void UserData::InitRecords() {
  for (UserChar& character : CharList) character.Init();
  for (UserBuff& buff : BuffList) buff.Init();
  for (UserNPC& npc : NPCList) npc.Init();
  for (UserGoliathNPC& goliath : GoliathNPCList) goliath.Init();
  World.Init();
  Inventory.Init();
  MissionCounter.Init();
  Story.Init();
  Combat.Init();
  Goal.Init();
  // This comes after the records' own `Init`, so that times set there are limited too.
  LimitWaits(*this);
}

void UserData::Subscribe() {
  // The handlers capture nothing and only pass the news on to `Hooks`, so they don't depend on
  // where this object lives.
  Inventory.UpdateEvent.Add([](std::string_view item) {
    Hooks::RefreshItemCount(item);
    Hooks::UpdateProductAlarm(item);
    Hooks::UpdateItem(item);
  });
  Goal.Event_LevelUpCount.Add([] { Hooks::UpdateGoal(); });
  Goal.Event_Monologue.Add(
      [](std::string_view monologue, const std::vector<std::string>& args) { Hooks::ShowMonologue(monologue, args); });
}

void UserData::CatchUpTutorials() {
  if (Story.GetState("M0001") == eStoryStepState::End) Tutorial.Check(eTutorialType::Interaction_EmergencyKit);
  if (Story.GetState("M0002") == eStoryStepState::End) Tutorial.Check(eTutorialType::Interaction_Map);
}

// Old saves may have one beside a gun that takes both hands.
void UserData::DropShields() {
  for (const UserChar& character : CharList) {
    const auto worn = Inventory.GetItems(character.CharID);
    const auto shield = std::ranges::find(worn, eItemType::Shield, &ItemData::Type);
    const bool isHandFull = std::ranges::any_of(worn, [](const auto& item) {
      return item->Type() == eItemType::Weapon && item->Slot() == 0 && item->SubType() != eItemSubType::HG;
    });
    if (shield != worn.end() && isHandFull) Inventory.Unequip(*shield);
  }
}

Saved<UserChar> UserData::UnlockChar(std::string_view charID, int teamSlot) {
  const auto character = CharList.Find(&UserChar::CharID, charID);
  if (character && !character->IsUnlock()) {
    // The newcomer is still locked while the minimum is worked out, so his own level doesn't count
    // in it.
    character->SetLevel(GetCharMinLevel());
    character->TeamSlot = teamSlot;
  }
  return character;
}

int UserData::GetCharMinLevel() const {
  static constexpr std::string_view core[] = {"10001", "10002", "10003", "10004", "10005", "10006", "10007"};
  int lowest = 0;
  // Here 0 means that nobody has been found yet. Core levels of 7 and 4 take `lowest` from 0 to 7
  // and then to 4. With no core character unlocked, the result is 1.
  for (const UserChar& character : CharList)
    if (character.IsUnlock() && std::ranges::count(core, character.CharID) > 0)
      lowest = lowest ? std::min(lowest, character.Level) : character.Level;
  return std::max(lowest, 1);
}

Saved<UserNPC> UserData::OnCreateNPC(UserNPC npc) {
  const auto& created = NPCList.Add(std::move(npc));
  // `npc` has been moved from, so the id must be read from the stored record.
  if (TACTICAL_INFO::Valid(created->ID)) Hooks::UpdateTacticals();
  return created;
}

void UserData::UpdateFireType() { fireTypeData_ = FIRE_TYPE_INFO::Get(FireTypeID); }
void UserData::UpdateFormation() { formationData_ = FORMATION_INFO::Get(FormationID); }

std::vector<Saved<UserNPC>> UserData::GetDrones() const {
  return NPCList.FindAll([](const UserNPC& npc) { return GameType::IsDrone(npc.ID) && npc.Grade > 0; });
}

void UserData::UpdateDroneSkills() {
  // Without this, the skills of a drone that is gone or no longer works would stay in the map.
  droneSkillValues_.clear();
  for (const auto& drone : GetDrones())
    DRONE_STAT_INFO::GetDroneSkills(DRONE_STAT_INFO::Get(drone->ID, drone->Grade), droneSkillValues_);
}

// This is the one instantiation that the `extern template` in the header refers to. Without it,
// the program wouldn't link.
template const ValueType& TypeOf<UserData>();
