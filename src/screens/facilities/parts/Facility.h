#pragma once

#include <functional>
#include <string>

#include "save/Records.h"

class UIItemNpcInfo;
class UIItemNpcMenu;
struct NPCUpgradeInfo;
struct UserNPC;

// How a facility shows itself and its next step, an upgrade or a repair, in whichever window.
namespace Facility {

inline constexpr std::string_view StepIcon = "UI_Icon_Upgrade";
// The row of this grade is no step, but the price of something that is done again and again.
inline constexpr int ServiceGrade = 99;

std::string Name(const UserNPC& npc);
std::string NameAtGrade(std::string_view name, int grade);

const NPCUpgradeInfo* NextStep(const UserNPC& npc);  // There is none at the highest grade.
bool CanPay(const NPCUpgradeInfo* step);

// The count of such a tab is 1 if the step can be taken, and else 0.
void SetStepTab(UIItemNpcMenu& tab, std::string_view nameKey, bool ready, std::function<void()> onOpen);
// This fills the tab, or takes it away if there is no step left.
void SetUpgradeTab(UIItemNpcMenu& tab, const NPCUpgradeInfo* step, bool ready, std::function<void()> onOpen);

// Each of these fills the panel with a step and its materials; the last two also offer it.
void ShowStep(UIItemNpcInfo& panel, const NPCUpgradeInfo& step, std::string_view subTitle);
void ShowUpgrade(UIItemNpcInfo& panel, const NPCUpgradeInfo& step, std::string_view name, std::function<void()> action);
void ShowRepair(UIItemNpcInfo& panel, const NPCUpgradeInfo& step, std::string_view subTitle,
                std::function<void()> action);

// These pay for the step, take it and tell the player. A refusal changes nothing and says nothing.
bool Upgrade(const Saved<UserNPC>& npc, const NPCUpgradeInfo* step, std::string_view name);
bool Repair(const Saved<UserNPC>& npc, const NPCUpgradeInfo* step);

}  // namespace Facility
