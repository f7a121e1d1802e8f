/*
 * Runs a support key from the moment it is offered until the support is called in. `Set` ties it
 * to a facility, a cool-down record and fixed data, which the other methods read, so it has to
 * come first. A tap must pass `Confirm` before it starts the cool-down, takes a charge and spawns
 * the support. The end of the cool-down lies in the record and not in the key, so a key that is
 * dealt again picks up the count where it stands.
 */
#include "hud/control/UIItemTacticalBtn.h"

#include "combat/objects/ObjectManager.h"
#include "combat/registry/CharManager.h"
#include "combat/rules/Story.h"
#include "core/object/SceneObjects.h"
#include "core/text/STRING.h"
#include "data/missions/WorldMissionAInfo.h"
#include "data/supports/TacticalInfo.h"
#include "data/texts/SpriteInfo.h"
#include "flow/world/GameTimeManager.h"
#include "flow/world/WorldMain.h"
#include "presentation/windows/NOTICE.h"
#include "presentation/windows/UIFillButton.h"
#include "save/facade/USER.h"
#include "units/squad/TeamChar.h"
#include "world/map/BgManager.h"

COMPONENT(UIItemTacticalBtn);

namespace {

// In the citadel each completed world mission beyond the first ones shortens the cool-down.
constexpr int MissionsWithoutBonus = 14;
constexpr float SparedPerMission = 0.07f;

constexpr Color LockedIcon{0.5f, 0.5f, 0.5f};

}  // namespace

void UIItemTacticalBtn::Set(Saved<UserNPC> npc, const TacticalInfo& data, eMapCategory category) {
  UserData = std::move(npc);
  UserTacticalData = USER::GetTacticalNPC(data.TacticalID());
  TacticalData = &data;
  MapCategory = category;
  SPRITE_INFO::SetSprite(Icon, data.ButtonIcon());
  UpdateFill();
  UpdateDesc();
  Host().Active(true);
}

float UIItemTacticalBtn::GetCoolTime() const {
  if (MapCategory != eMapCategory::Citadel) return static_cast<float>(TacticalData->CoolTime());
  const auto done = std::ranges::count_if(WORLD_MISSION_A_INFO::Rows(),
                                          [](const auto& row) { return WORLD_MISSION_A_INFO::IsDone(&row); });
  // With fewer missions than the first 14 the difference is negative, and is held at 0 so that the
  // cool-down doesn't grow.
  const int extra = std::max(static_cast<int>(done) - MissionsWithoutBonus, 0);
  // With 16 missions done, 2 count, and 1 - 0.07 * 2 leaves 86% of the citadel's cool-down.
  return (1 - SparedPerMission * static_cast<float>(extra)) * static_cast<float>(TacticalData->CoolTimeCitadel());
}

void UIItemTacticalBtn::UpdateFill() {
  const auto left = static_cast<float>(UserTacticalData->EndTime - GameTimeManager::totalTime());
  // The fill takes the time already gone. With a cool-down of 60 and 45 left, it starts at 15 of
  // 60.
  if (left > 0) return FillBtn->StartFill(GetCoolTime() - left, GetCoolTime());
  FillBtn->ResetFill();
  FillBtn->SetLabel("");
}

bool UIItemTacticalBtn::IsTooEarly() const {
  const WorldMain& world = WorldMain::Inst();
  // Both values are fractions of 1, and are multiplied by 100 where the player sees them. Outside
  // a world mission this limit doesn't apply.
  return world.IsWorldMissinoMode() && world.WorldMissionRatio < TacticalData->WMissionOpen;
}

void UIItemTacticalBtn::UpdateDesc() {
  const bool hasCharges = UserData && MapCategory == eMapCategory::Normal;
  Util::SetActive(Desc, hasCharges);
  Util::SetActive(Infinity, UserData && MapCategory == eMapCategory::Citadel);
  // The tint is set on each update, so the icon loses its grey once the mission has gone far
  // enough.
  Icon->Tint = hasCharges && IsTooEarly() ? LockedIcon : Color();
  if (!hasCharges) return;
  // A locked key shows the progress it needs, such as 30% for 0.3, in the place where the charges
  // stand later.
  Desc->Text = IsTooEarly() ? Format("{0:F0}%", TacticalData->WMissionOpen * 100)
                            : Format("{0}/{1}", UserData->TW_Charge(), TacticalData->MaxCharge());
}

void UIItemTacticalBtn::EnableBtn(bool enabled) { FillBtn->EnableBtn(enabled); }

bool UIItemTacticalBtn::Equals(const UserNPC& npc) const { return UserData && UserData->ID == npc.ID; }

// The answer is empty when nothing stands in the way.
std::string UIItemTacticalBtn::Refusal() const {
  // The first reason found is the one the player gets, so a broken facility without charges is
  // reported as broken.
  const std::string name = TACTICAL_INFO::GetName(TacticalData);
  if (IsTooEarly()) return STRING::GetFormat("TXT_UI_WM_07", name, static_cast<int>(TacticalData->WMissionOpen * 100));
  if (UserData->IsBroken()) return STRING::GetFormat("TXT_E_TACTICAL_01", name);
  if (MapCategory == eMapCategory::Normal && UserData->TW_Charge() <= 0)
    return STRING::GetFormat("TXT_E_TACTICAL_02", name);
  if (BgManager::Inst().IsInside()) return STRING::GetFormat("TXT_E_TACTICAL_03", name);
  const TeamChar* const leader = CharManager::LeaderInst();
  // Only a support that locks on needs a leader with a valid target. The others can be called
  // without either.
  if (TACTICAL_INFO::UseLockOn(TacticalData) && !(leader && leader->IsValidTarget()))
    return STRING::GetFormat("TXT_E_TACTICAL_05", name);
  return {};
}

bool UIItemTacticalBtn::Confirm() const {
  const std::string refusal = Refusal();
  if (!refusal.empty()) NOTICE::Show(refusal);
  return refusal.empty();
}

void UIItemTacticalBtn::OnClick() {
  // The fill is asked first, so a tap during the cool-down does nothing and brings up no notice.
  if (FillBtn->IsFilling() || !Confirm()) return;
  // The length is worked out once, so that the fill on the key and the saved end time agree.
  const float coolTime = GetCoolTime();
  FillBtn->StartFill(0, coolTime);
  UserTacticalData->EndTime = static_cast<float>(GameTimeManager::totalTime() + coolTime);
  if (MapCategory == eMapCategory::Citadel) GameUtil::CheckHelp("HELP008");
  // `Confirm` has turned away a count of 0 or less on a normal map, so this can't take it below 0.
  if (MapCategory == eMapCategory::Normal) UserData->TW_Charge(UserData->TW_Charge() - 1);
  ObjectManager::Inst().SpawnTactical(UserData, TacticalData);
  // This comes after the charge is taken, so that the key shows the new number.
  UpdateDesc();
}
