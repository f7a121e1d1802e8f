/*
 * Turns experience into levels, keeps skill levels with the points they use, and times the active
 * skill by the game clock. Saved records hold ids and numbers only, so Init must run after loading
 * to clamp them and look up the table rows that the getters read. Characters and weapon masteries
 * share one levelling loop and differ only in the table they pass. The used skill points are
 * cached and not saved, so SetSkillLevel and ResetSkill recount them after each change.
 */
#include "save/records/UserChar.h"

#include "data/squad/ActiveSkillInfo.h"
#include "data/squad/CharLvInfo.h"
#include "data/squad/SkillInfo.h"
#include "data/weapons/WeaponLvInfo.h"
#include "save/facade/USER.h"

namespace {

// Returns the levels gained. What would lead beyond the highest level is lost.
template <class Table>
int Gain(int level, int& exp, int more) {
  // Each round pays what the present level still lacks. If GetNeedExp gives 20 and then 150, a
  // gain of 50 pays 20, raises the level by one and leaves exp at 30.
  int gained = 0;
  while (more > 0 && level + gained < Table::MAX_LEVEL()) {
    // When exp already exceeds the need, the difference may be negative. Without the floor of 0,
    // subtracting it would add to what is left to spend.
    const int need = std::max(Table::GetNeedExp(level + gained, exp), 0);
    if (more < need) {
      exp += more;
      break;
    }
    exp = 0;
    more -= need;
    ++gained;
  }
  return gained;
}

// A float holds whole seconds exactly only up to 2^24, about 16.7 million.
float Now() { return static_cast<float>(USER::Data().GameTime.TotalTime); }

}  // namespace

// The amount is added to Exp rather than replacing it. The callback runs last, so it already sees
// the new level.
void UserWeaponMastery::SetExp(int exp, const LevelUpCallback& callback) {
  const int gained = Gain<WEAPON_LV_INFO>(Level, Exp, exp);
  Level += gained;
  if (gained > 0 && callback) callback(gained);
}

void UserSkill::Init() {
  data_ = SKILL_INFO::Get(ID);
  Level = std::clamp(Level, 0, SKILL_INFO::GetMaxLevel(ID));
}

bool UserSkill::SetLevel(int lv) {
  if (Level >= SKILL_INFO::GetMaxLevel(ID)) return false;
  Level = lv;
  return true;
}

float UserSkill::GetValue(eOptionType optionType, eActiveCondition activeCondition, bool conditionOnly,
                          bool useGoliath) const {
  return SKILL_INFO::GetValue(data_, optionType, Level, activeCondition, conditionOnly, useGoliath);
}

OptionList UserSkill::GetOptions(eActiveCondition activeCondition, bool conditionOnly, bool useGoliath) const {
  return SKILL_INFO::GetOptions(data_, Level, activeCondition, conditionOnly, useGoliath);
}

void UserActiveSkill::Init() { data_ = ACTIVE_SKILL_INFO::Get(ID); }

void UserActiveSkill::Set(const ActiveSkillInfo& data, float skillCoolTime) {
  ID = data.ActiveSkillID();
  // EndTime and BuffTime are moments on the clock, not durations. With a cool-down of 60 and
  // skillCoolTime of 0.2, the skill is ready again 48 seconds from now.
  EndTime = Now() + (1 - skillCoolTime) * static_cast<float>(data.CoolTime());
  BuffTime = Now() + data.BuffDuration;
  Tracer = data.IsChangeTracer ? data.TracerType : eTracerType::None;
  data_ = &data;
}

void UserActiveSkill::Update() {
  // An EndTime of 0 means that no skill is running or cooling down.
  if (EndTime <= 0) return;
  if (BuffTime > 0 && Now() >= BuffTime) {
    BuffTime = 0;
    Tracer = eTracerType::None;
  }
  if (Now() >= EndTime) {
    ID.clear();
    data_ = nullptr;
    EndTime = 0;
  }
}

bool UserActiveSkill::ConfirmBuff(eActiveSkillType type) const {
  // The clock is compared here as well, so an expired buff is refused even before Update has
  // cleared it. The row is null while no skill is set.
  return data_ && ACTIVE_SKILL_INFO::GetActiveSkillType(*data_) == type && BuffTime > Now();
}

UserChar UserChar::Create(std::string_view charID, int teamSlot) {
  UserChar made;
  made.CharID = charID;
  made.TeamSlot = teamSlot;
  return made;
}

void UserChar::Init() {
  // Level 0 has to survive the clamp, because it marks somebody who hasn't joined.
  Level = std::clamp(Level, 0, CHAR_LV_INFO::MAX_LEVEL());
  Exp = std::max(Exp, 0);
  HP = std::max(HP, 0);
  if (WeaponSlot != 1) WeaponSlot = 0;
  for (UserWeaponMastery& mastery : WMList) {
    mastery.Level = std::clamp(mastery.Level, 0, WEAPON_LV_INFO::MAX_LEVEL());
    mastery.Exp = std::max(mastery.Exp, 0);
  }
  UpdateLevel();
  for (UserSkill& skill : SkillList) skill.Init();
  // The points are summed only after each skill has clamped its level, or a bad saved level would
  // count in full.
  UpdateSkillPoint();
  ActiveSkill.Init();
}

void UserChar::UpdateLevel() { lvData_ = CHAR_LV_INFO::Get(Level); }

void UserChar::SetLevel(int lv) {
  Level = lv;
  UpdateLevel();
}

void UserChar::SetExp(int exp, const LevelUpCallback& callback) {
  if (!IsUnlock()) return;  // a level would let him in
  const int gained = Gain<CHAR_LV_INFO>(Level, Exp, exp);
  // Exp has already taken the gain here; only the level, its row and the callback depend on a
  // level being reached.
  if (gained == 0) return;
  SetLevel(Level + gained);
  if (callback) callback(gained);
}

// The fixed damage applies while no level row is set, as before Init.
int UserChar::GetGrenadeDmg() const { return lvData_ ? lvData_->GrenadeDmg() : 450; }
int UserChar::GetBombingDmg() const { return lvData_ ? lvData_->BombingDmg() : 675; }

Saved<UserWeaponMastery> UserChar::GetWM(std::string_view id, bool create) {
  const Saved<UserWeaponMastery> found = WMList.Find(&UserWeaponMastery::ID, id);
  // Without create, an unknown id gives an empty handle that the caller has to test.
  return found || !create ? found : WMList.Add({std::string(id)});
}

void UserChar::SetWMExp(std::string_view id, int exp, const LevelUpCallback& callback) {
  GetWM(id, true)->SetExp(exp, callback);
}

int UserChar::GetWMLevel(std::string_view id) const {
  const Saved<UserWeaponMastery> found = WMList.Find(&UserWeaponMastery::ID, id);
  return found ? found->Level : 0;
}

// Each mastery level adds one hundredth, so levels 5 and 3 give 0.08.
float UserChar::GetWMBonusRatio() const {
  int64_t levels = 0;
  for (const UserWeaponMastery& mastery : WMList) levels += mastery.Level;
  return static_cast<float>(levels) * 0.01f;
}

void UserChar::UpdateSkillPoint() {
  constexpr int64_t beyondAnyLevel = 1'000'000;  // a damaged save may hold anything
  int64_t used = 0;
  for (const UserSkill& skill : SkillList) used += skill.Level;
  // The sum is made in 64 bits and capped before the cast, so that it fits an int.
  usedSkillPoint_ = static_cast<int>(std::clamp<int64_t>(used, 0, beyondAnyLevel));
}

Saved<UserSkill> UserChar::GetSkill(std::string_view id, bool create) {
  Saved<UserSkill> found = SkillList.Find(&UserSkill::ID, id);
  if (found || !create) return found;
  found = SkillList.Add();
  found->ID = id;
  // A new record has no table row until Init looks it up by the id, so the id must be set first.
  found->Init();
  return found;
}

int UserChar::GetSkillLevel(std::string_view id) const {
  const Saved<UserSkill> found = SkillList.Find(&UserSkill::ID, id);
  return found ? found->Level : 0;
}

bool UserChar::SetSkillLevel(std::string_view id, int lv) {
  // The record is created before the level is tested, so a refused call can still leave a skill of
  // level 0 in the list.
  if (!GetSkill(id, true)->SetLevel(lv)) return false;
  UpdateSkillPoint();
  return true;
}

bool UserChar::UpSkillLevel(std::string_view id) { return SetSkillLevel(id, GetSkillLevel(id) + 1); }

void UserChar::ResetSkill() {
  SkillList.clear();
  UpdateSkillPoint();
}

float UserChar::GetSkillValue(eOptionType optionType, eActiveCondition activeCondition, bool conditionOnly,
                              bool useGoliath) const {
  float sum = 0;
  for (const UserSkill& skill : SkillList)
    sum += skill.GetValue(optionType, activeCondition, conditionOnly, useGoliath);
  return sum;
}

OptionList UserChar::GetSkillOptions(eActiveCondition activeCondition, bool conditionOnly, bool useGoliath) const {
  OptionList all;
  for (const UserSkill& skill : SkillList) {
    const OptionList options = skill.GetOptions(activeCondition, conditionOnly, useGoliath);
    // Options are appended, not merged, so the same option type can occur several times.
    all.insert(all.end(), options.begin(), options.end());
  }
  return all;
}
