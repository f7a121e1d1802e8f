/*
 * Keeps the firing state of one weapon: its item, its table row and its numbered shots. `Set`
 * fills these in, and `Fire` then hands out the rows of one shot after another, starting over
 * after the last. A weapon that was lent for a time is emptied by the first `IsValid` after its
 * end. Without a row, `Fire` gives no shots and the damage is 0.
 */
#include "save/combat/FireData.h"

#include <algorithm>

#include "data/monsters/MonsterInfo.h"
#include "data/weapons/ProjectileInfo.h"
#include "engine/scene/Time.h"

namespace {

// Shots can end in further ones. Tables that make a ring of them would never come to an end.
constexpr int MostEndings = 4;

// Each row counts its own monster, if it has a valid one, and those of the shots that its
// projectile ends in. Two rows whose projectiles each end in one row with a monster give 2.
int CountSpawns(const FIRE_INFO::List& rows, int endings) {
  int count = 0;
  for (const FireInfo* const row : rows) {
    const ProjectileInfo* const projectile = FIRE_INFO::GetProjectile(row);
    if (projectile && endings < MostEndings)
      count += CountSpawns(FIRE_INFO::Get(projectile->EndAddFireID()), endings + 1);
    count += MONSTER_INFO::Valid(row->MonsterID());
  }
  return count;
}

}  // namespace

// The clip is found by its name, so `Reload_01` gives `Reload_01_Fail`. A clip without such a
// partner gives `None`.
eAnimClipType GameUtil::GetReloadFail(eAnimClipType clip) {
  if (clip == eAnimClipType::Reload_06) return eAnimClipType::Reload_01_Fail;
  return ValueOf<eAnimClipType>(std::string(NameOf(clip)) + "_Fail").value_or(eAnimClipType::None);
}

// `num` belongs to the caller and is left at the next shot. With three shots it goes through 1, 2
// and 3, and the 4 that follows is set back to 1. If there is no shot of that number, the result
// is empty and `num` doesn't move on.
FIRE_INFO::List TakeShot(const std::map<int, FIRE_INFO::List>& fireDic, int& num) {
  if (static_cast<int>(fireDic.size()) < num) num = 1;
  const auto rows = fireDic.find(num);
  if (rows == fireDic.end()) return {};
  ++num;
  return rows->second;
}

FireData::Shared FireData::Create(std::string_view weaponID) {
  const auto made = std::make_shared<FireData>();
  made->Set(weaponID);
  return made;
}

const FireData::Shared& FireData::NONE() {
  static FromTables<Shared> none([] { return Create("NONE"); });
  return none();
}

void FireData::Set(std::string_view weaponID) { Set(std::make_shared<ItemData>(weaponID), 0); }

void FireData::Set(std::shared_ptr<ItemData> item, int maxAmmo) {
  Reset();
  Item = std::move(item);
  Data = Item ? WEAPON_INFO::Get(Item->ID) : nullptr;
  if (!Data) return;
  FireDic = FIRE_INFO::GetDic(Data->FireID());
  // A `maxAmmo` of 0 means that the size of the magazine comes from the tables.
  MaxAmmo = maxAmmo != 0 ? maxAmmo : WEAPON_INFO::GetMagazine(*Data, -1);
}

void FireData::Reset() {
  Item = nullptr;
  Data = nullptr;
  FireDic.clear();
  FireNum = 1;
  EndTime = Never;
}

bool FireData::IsValid() {
  if (EndTime <= Time::Now()) Reset();
  return Valid();
}

FIRE_INFO::List FireData::Fire() {
  if (!Data) return {};
  // With a `SoundCount` of 3, the number goes from 1 to 2, to 3 and back to 1.
  if (SoundCount > 0) SoundNum = SoundNum < SoundCount ? SoundNum + 1 : 1;
  return TakeShot(FireDic, FireNum);
}

// A cartridge that was in the chamber stays there, whatever the magazine.
void FireData::SetMagazine(int curMaxAmmo, bool update) {
  const int before = std::exchange(MaxAmmo, curMaxAmmo);
  if (before == curMaxAmmo || !update || !Item) return;
  // With 31 rounds in a magazine of 30, `extra` is 1, so a change to 20 leaves 21. A larger
  // magazine adds no rounds.
  const int extra = std::max(Item->Ammo() - before, 0);
  Item->Ammo(std::min(Item->Ammo(), curMaxAmmo + extra));
}

void FireData::SetSoundCount(int soundCount) {
  if (soundCount <= 0) return;
  SoundNum = 1;
  SoundCount = soundCount;
}

// `Set` puts the end back to `Never`, so this must be called after it. The object must already be
// held by a shared pointer, as one from `Create` is.
FireData::Shared FireData::SetDuration(float duration) {
  EndTime = Time::Now() + duration;
  return shared_from_this();
}

void FireData::CurAmmo(int value) {
  if (Item) Item->Ammo(value);
}

int FireData::GetDamage() const { return Data ? WEAPON_INFO::GetDamage(*Data, Item ? Item->Quality() : 0) : 0; }

eFireBone FireData::GetFireBone() const {
  const auto first = FireDic.find(1);
  return first == FireDic.end() ? eFireBone::BoneGun1 : first->second.front()->FireBone;
}

// This is the mean over the rows and not over the shots, so a shot with more rows weighs more.
Vec3 FireData::GetCenter(Vec3 dir) const {
  Vec3 sum;
  int count = 0;
  for (const auto& [num, rows] : FireDic)
    for (const FireInfo* const row : rows) {
      sum += FIRE_INFO::GetLocation(*row, dir);
      ++count;
    }
  return count > 0 ? sum / static_cast<float>(count) : Vec3();
}

int FireData::GetSpawnCount() const {
  int count = 0;
  for (const auto& [num, rows] : FireDic) count += CountSpawns(rows, 0);
  return count;
}
