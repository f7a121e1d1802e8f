/*
 * Answers questions about the squad by filtering `Teams`, and takes turns among those who can
 * throw or launch. The grenade and launcher turns each keep their own cursor in the manager.
 * Repairs and drone bonuses are read from the save data through `USER` instead of from the
 * characters on the map. Two hooks are filled when the program starts, so that code which knows
 * only `Hooks` can ask for squad values.
 */
#include "combat/registry/CharManager.h"
#include "data/items/ItemInfo.h"
#include "data/supports/DroneSkinInfo.h"
#include "save/combat/Hooks.h"
#include "save/facade/USER.h"
#include "units/squad/TeamChar.h"

namespace {

// Without a manager, as in a scene that has no map, the answer is 0.
const auto teamValue = Hooks::TeamValue = [](eOptionType type, bool includeDrone) {
  return CharManager::IsValid() ? CharManager::Inst().GetTeamValue(type, includeDrone) : 0;
};
const auto teamGLCount =
    Hooks::TeamGLCount = [] { return CharManager::IsValid() ? CharManager::Inst().GetTeamGLCount() : 0; };

// The order of `Teams` is kept, so turns go by team slot. Each entry is dereferenced, so the list
// must hold no null.
std::vector<TeamChar*> Those(const std::vector<Ref<TeamChar>>& members, bool (*fits)(const TeamChar&)) {
  std::vector<TeamChar*> those;
  for (TeamChar* const member : members)
    if (fits(*member)) those.push_back(member);
  return those;
}

bool IsOnFeet(const TeamChar& member) { return member.IsValid() && member.IsLive() && !member.IsInjury(); }

bool CanEat(const TeamChar& member) { return IsOnFeet(member) && !member.IsSturn() && !member.IsHealing(); }

bool CanThrow(const TeamChar& member) { return member.IsLive() && !member.IsSturn() && !member.IsRidingGoliath(); }

bool HoldsLauncher(const TeamChar& member) {
  return member.IsEquipedPart(eItemSubType::GrenadeLauncher, member.CurWeaponSlot());
}

TeamChar* NextInTurn(const std::vector<TeamChar*>& able, int& cursor) {
  if (able.empty()) return nullptr;
  // The cursor is a place in the filtered list, which may have shrunk since the last call. With
  // three able members it runs 0, 1, 2 and then stands at 3, which wraps to 0 here. A cursor of 2
  // with only two able members wraps as well.
  if (cursor < 0 || cursor >= std::ssize(able)) cursor = 0;
  return able[cursor++];
}

}  // namespace

TeamChar* CharManager::GetTeamChar(std::string_view charID) const {
  for (TeamChar* const member : Teams)
    if (member->UserCharData->CharID == charID) return member;
  return nullptr;
}

TeamChar* CharManager::GetTeamChar(int teamSlot) const {
  for (TeamChar* const member : Teams)
    if (member->TeamSlot() == teamSlot) return member;
  return nullptr;
}

std::vector<TeamChar*> CharManager::GetValidTeams() const { return Those(Teams, IsOnFeet); }

std::vector<TeamChar*> CharManager::GetEatTeams() const { return Those(Teams, CanEat); }

TeamChar* CharManager::GetTeamCharByGrenade() { return NextInTurn(Those(Teams, CanThrow), GrenadeIndex); }

TeamChar* CharManager::GetTeamCharByGL() {
  return NextInTurn(Those(Teams, [](const TeamChar& c) { return CanThrow(c) && HoldsLauncher(c); }), GLIndex);
}

// This counts every holder of a launcher, even one who is stunned and would be passed over by
// `GetTeamCharByGL`.
int CharManager::GetTeamGLCount() const { return static_cast<int>(Those(Teams, HoldsLauncher).size()); }

float CharManager::TeamSum(eOptionType optionType, bool includeDrone) const {
  float sum = 0;
  for (const TeamChar* const member : Teams) sum += member->GetValue(optionType);
  // Drones add the values of their skins, taken from the saved list, whether or not they are on
  // the map.
  if (includeDrone)
    for (const UserDroneNPC& drone : USER::Data().DroneNPCList)
      sum += DRONE_SKIN_INFO::GetValue<float>(DRONE_SKIN_INFO::Get(drone.SkinID), optionType);
  return sum;
}

std::vector<Saved<UserItemData>> CharManager::GetTeamNeedRepairItems(float rate) const {
  std::vector<Saved<UserItemData>> worn;
  for (const Saved<UserChar>& member : USER::GetTeams())
    for (const Saved<UserItemData>& item : USER::Inventory().GetItems(member->CharID))
      if (ITEM_INFO::UseDurability(*item->Data()) && item->DurabilityRate() <= rate) worn.push_back(item);
  return worn;
}

// The bound is inclusive, so the default rate of 1 would list undamaged items too. With 0.99, an
// item at 0.995 does not yet call for repair.
bool CharManager::IsNeedRepairTeamItem() const { return !GetTeamNeedRepairItems(0.99f).empty(); }
