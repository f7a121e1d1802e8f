#pragma once

#include <deque>
#include <optional>
#include <string>
#include <vector>

#include "presentation/windows/UIWindow.h"

class Button;
class Label;
class UIControlFillButton;
class UIItemProductAlarm;
class UiImage;
struct ProductionInfo;

// The row of keys that open the other windows, with their badges, and the alarms that tell what can now be made.
class UIWindowWorldHud : public UIWindow {
 public:
  Ref<UiImage> Repair;
  Ref<Button> BtnShop, BtnProduct, BtnGoal, BtnFormation, BtnSkillUp;
  Ref<UiRect> DisableGoal, DisableFormation, DisableSkillUp;  // These stand in while the leader is still hurt.
  Ref<UIControlFillButton> EmpServiceBtn;
  Ref<Button> DisableEmpServiceBtn;
  Ref<UiRect> SkillUpNoti;
  Ref<Label> SkillUpNotiText;
  Ref<UiRect> GoalNoti;
  Ref<Label> GoalNotiText;
  Ref<UiRect> ProductAlarmNoti;
  Ref<Label> ProductAlarmNotiText;
  Ref<UiRect> ProductAlarmNode;
  FIELDS_AFTER(UIWindow, Repair, BtnShop, BtnProduct, BtnGoal, BtnFormation, BtnSkillUp, DisableGoal, DisableFormation,
               DisableSkillUp, EmpServiceBtn, DisableEmpServiceBtn, SkillUpNoti, SkillUpNotiText, GoalNoti,
               GoalNotiText, ProductAlarmNoti, ProductAlarmNotiText, ProductAlarmNode)
  OPERATIONS_AFTER(UIWindow, OnPause, OnBackpack, OnSkillUp, OnFormation, OnGoal, OnProduction, OnShop, OnTutorial,
                   OnEmpService, OnDisableEmpService)

  std::vector<LifeRef<UIItemProductAlarm>> ProductAlarms;  // The top one comes first.
  std::deque<std::string> WaitProductAlarms;

  static UIWindowWorldHud* Inst() { return inst_; }  // It is null while there is no such window.
  static bool Valid() { return inst_; }
  // Each of these does nothing while there is no window.
  static void SetEnable(bool enabled);
  static void UpdateHud();
  static void UpdateGoal();
  static void UpdateProductAlarm(std::string_view itemID);

  using UIWindow::Show;
  void Init() override;
  void Show() override;
  void Refresh() { UpdateEmpService(); }

  void UpdateShop();
  void UpdateProduct();
  void UpdateTutorial();
  void UpdateEmpService();
  void UpdateRepair();
  void UpdateNoti();
  void UpdateGoalNoti();

  void OnPause();
  void OnBackpack();
  void OnSkillUp();
  void OnFormation();
  void OnGoal();
  void OnProduction();
  void OnShop();
  void OnTutorial();
  void OnEmpService();
  void OnDisableEmpService();

  // UIWindowWorldHudAlarms.cpp
  void UpdateProductNoti(bool alarm = false);
  void AddProductAlarm(std::string_view productionID);
  void EndProductAlarm(UIItemProductAlarm& row);

 private:
  static void ShowBadge(UiRect& badge, Label& text, int count);
  void OnFrame() override;

  inline static Ref<UIWindowWorldHud> inst_;
  bool isEnabled_ = true;
  bool checkRepairNotice_ = false;  // The leader has said that something is broken.
  double updateTime_ = 0;
  std::optional<std::vector<const ProductionInfo*>> cachedMakeList_;
};
