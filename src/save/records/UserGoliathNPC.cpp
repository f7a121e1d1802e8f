/*
 * Keeps a walker's place, health, ammo and upgrades. Init looks up the table rows and fills in
 * health and ammo that are still NotSet, so a new walker and a loaded one take the same path.
 * Upgrades are summed by option type and added to the monster row's values.
 */
#include "save/records/UserGoliathNPC.h"

#include "data/monsters/MonsterInfo.h"
#include "data/npcs/NPCInfo.h"
#include "data/production/BAUpgradeInfo.h"
#include "data/weapons/WeaponInfo.h"
#include "save/records/Place.h"

void UserGoliathNPCUpgrade::Init() {
  Lv = std::clamp(Lv, 0, BA_UPGRADE_INFO::GetMax(ID));
  // The row depends on the level, so the level is clamped first, and Init must run again whenever
  // it changes.
  data_ = BA_UPGRADE_INFO::Get(ID, Lv, false);
}

UserGoliathNPC UserGoliathNPC::Create(std::string_view id, std::string_view zoneID, Vec2 pos, bool flip) {
  UserGoliathNPC made;
  made.ID = id;
  made.OnQuit(zoneID, pos, flip);
  made.Init();
  return made;
}

void UserGoliathNPC::Init() {
  Pos = Place::Sound(Pos);
  // Anything below -1 becomes NotSet and is filled in again further down.
  HP = std::max(HP, NotSet);
  Ammo = std::max(Ammo, NotSet);
  data_ = NPC_INFO::Get(ID);
  monsterData_ = data_ ? MONSTER_INFO::Get(data_->StatID()) : nullptr;
  ActiveSkill.Init();
  // Upgrades need their rows before health is worked out: a base of 1000 with 200 from upgrades
  // gives 1200.
  for (UserGoliathNPCUpgrade& upgrade : Upgrades) upgrade.Init();
  if (!monsterData_) return;

  if (HP == NotSet) HP = monsterData_->Health() + GetValue<int>(eOptionType::Health);
  if (Ammo != NotSet) return;
  for (const auto& item : MONSTER_INFO::GetRandEquipItems(*monsterData_))
    if (item->Type() == eItemType::Weapon) {
      const WeaponInfo* const weapon = WEAPON_INFO::Get(item->ID);
      Ammo = weapon ? WEAPON_INFO::GetMagazine(*weapon, -1) : 0;
      // The first weapon among the items decides the ammo.
      break;
    }
}

int UserGoliathNPC::Lv() const { return MONSTER_INFO::GetLv(monsterData_) + GetValue<int>(eOptionType::Lv); }

void UserGoliathNPC::SetZone(std::string_view zoneID, Vec2 pos) {
  ZoneID = zoneID;
  Pos = pos;
}

bool UserGoliathNPC::OnRide() {
  if (!IsBroken()) Ride = true;
  return Ride;
}

void UserGoliathNPC::OnQuit(std::string_view zoneID, Vec2 pos, bool flip) {
  SetZone(zoneID, pos);
  Flip = flip;
  Ride = false;
}

Saved<UserGoliathNPCUpgrade> UserGoliathNPC::GetUpgrade(std::string_view id) {
  Saved<UserGoliathNPCUpgrade> upgrade = Upgrades.Find(&UserGoliathNPCUpgrade::ID, id);
  if (upgrade) return upgrade;
  upgrade = Upgrades.Add();
  upgrade->ID = id;
  upgrade->Init();
  return upgrade;
}

void UserGoliathNPC::AddUpgradeLv(std::string_view id) {
  const auto upgrade = GetUpgrade(id);
  upgrade->Lv = std::min(upgrade->Lv + 1, BA_UPGRADE_INFO::GetMax(id));
  // Only the upgrade's row is renewed; HP that is already set doesn't rise with it.
  upgrade->Init();
}

float UserGoliathNPC::Sum(eOptionType optionType) const {
  float sum = 0;
  for (const UserGoliathNPCUpgrade& upgrade : Upgrades)
    sum += BA_UPGRADE_INFO::GetValue<float>(upgrade.Data(), optionType);
  return sum;
}
