#pragma once

#include <string_view>
#include <vector>

#include "presentation/windows/SingletoneWindow.h"

class Button;
class InteractionObj;
class Label;
class MobileJoystick_UI;
class TeamChar;
class UIControlFillButton;
class UIItemControlFishing;
class UIItemControlTeam;
class UIItemControlTeamInventory;
class UIItemFireTypeSetting;
class UIItemFormationHotKey;
class UIItemFormationSetting;
class UIItemTacticalBtn;
class UiImage;
struct FormationInfo;
struct UserNPC;

// What the large context button does.
ENUMERATION(eControlType, Shoot, Interaction, Fishing_Casting, Fishing, Fishing_Catch)

// The player drives the squad through this window. Each frame it turns the stick into the leader's steps and the
// context button into his shots. Others reach it as `UIWindowControl::This()`, which is null while there is none, and
// tell it when something that it shows has changed.
class UIWindowControl : public SingletoneWindow<UIWindowControl> {
 public:
  static constexpr float ChangeWPCooltime = 3;

  Ref<MobileJoystick_UI> MoveCtrl;
  Ref<UiRect> Combat;  // This holds all that gives way to fishing.
  Ref<UIItemControlFishing> Fishing;
  Ref<UIControlFillButton> ReloadBtn, GrenadeBtn, MassedFireBtn, SpeedBtn, GLBtn;
  Ref<UiRect> Disable_MassedFireBtn, Disable_SpeedBtn;  // These stand in while the leader is still hurt.
  Ref<Label> AmmoText, GrenadeText;
  Ref<Button> ControlBtn;
  Ref<UiImage> ControlIcon;
  Ref<UiRect> FormationOpen, FormationClose;
  Ref<UIItemFormationSetting> FormationSetting;
  Ref<UiRect> Disable_FormationOpen, FireTypeOpen, FireTypeClose;
  Ref<UiRect> FireTypeHighlight, AutoFireOn, AutoFireOff;  // These lie on the key that opens the selector.
  Ref<UIItemFireTypeSetting> FireTypeSetting;
  Ref<UIItemControlTeamInventory> TeamInventory;
  Ref<UIControlFillButton> WPChange;
  Ref<UiRect> WPChangeDisable, QuitGoliath;
  FIELDS_AFTER(UIWindow, MoveCtrl, Combat, Fishing, ReloadBtn, GrenadeBtn, MassedFireBtn, SpeedBtn, GLBtn,
               Disable_MassedFireBtn, Disable_SpeedBtn, AmmoText, GrenadeText, ControlBtn, ControlIcon, FormationOpen,
               FormationClose, FormationSetting, Disable_FormationOpen, FireTypeOpen, FireTypeClose, FireTypeHighlight,
               AutoFireOn, AutoFireOff, FireTypeSetting, TeamInventory, WPChange, WPChangeDisable, QuitGoliath)
  OPERATIONS_AFTER(UIWindow, OnControl, OpenFormation, CloseFormation, OpenFireType, CloseFireType, CloseTeamInventory,
                   OnReload, OnGrenade, OnGL, OnMassedFire, OnSpeed, OnChangeWeapon, OnChangeWeaponDisable,
                   OnQuitGoliath, OnTutorial)

  std::vector<Ref<UIItemControlTeam>> ItemTeams;
  std::vector<Ref<UIItemTacticalBtn>> Tacticals;
  std::vector<Ref<UIItemFormationHotKey>> FormationHotKeys;
  eControlType CurControlType = eControlType::Shoot;
  bool IsPressShoot = false;  // The context button is held to fire.
  float Power = 0;            // This is 1 while the stick moves the leader, and 0 once it has stopped him.

  // Each of these does nothing while there is no window.
  static void SetEnable(bool enabled);
  static void UpdateItem(std::string_view itemID);

  using UIWindow::Show;
  void Init() override;
  void Show() override;
  void OnEnabled() override;
  void OnDisabled() override;
  void OnDestroyed() override;

  bool Enabled() const { return inputOn_; }  // The player's input counts.
  static TeamChar* LeaderInst();
  static void LeaderSays(std::string_view text);

  // UIWindowControlInput.cpp: the stick and the context button.
  bool ConfirmAuto() const;
  bool ConfirmPressShoot() const;  // The squad fires, by the button or by itself.
  void OnControl(bool pressed);
  void SetControl(eControlType type, bool force = false);
  void RefreshControl();
  void CloseInteractionPopup();

  // UIWindowControlPanels.cpp: at most one of the three panels is open.
  void OpenFormation();
  void CloseFormation();
  void OpenFireType();
  void CloseFireType();
  void ShowTeamInventory(bool show, bool sound, TeamChar* member);
  void CloseTeamInventory();
  void UpdateFormationHotKeys();
  void OnSquadHurt();  // This lights the key of the fire types if nobody fires back.

  // The cards of the squad. A character without a card is ignored.
  void UpdateTeams();
  void UpdateTeam(std::string_view charID);
  void UpdateTeamBuff(std::string_view charID);
  void UpdateTeamBuff();
  void UpdateInjury(std::string_view charID);
  void PlayLevelUp(std::string_view charID);
  void PlayWorldCooltime();
  void SetTeamHighlight(bool active);

  void UpdateTacticals();
  void UpdateTacticalDesc();
  void UpdateTacticalDesc(const UserNPC& npc);

  bool IsFishing() const { return isFishing_; }
  void OnFishing(std::string_view npcID);
  void EndFishing();
  void StopFishing();      // This gives up only while the line is out.
  void BreakOffFishing();  // This gives up whatever goes on.
  void OnCombat() { SetMode(true); }
  void SetMode(bool combat);

  // UIWindowControlActions.cpp: the keys around the context button. The leader reloads by himself, and the key only
  // starts and shows it.
  static bool IsReload();
  void OnReload();
  void Reload(bool force);
  static void StopReload();
  void OnGrenade();
  void OnGL();
  void OnMassedFire();
  void OnSpeed();
  void OnChangeWeapon();
  void OnChangeWeaponDisable();
  void OnQuitGoliath();
  void OnTutorial();
  void UpdateAmmo();
  void UpdateGrenade();
  void UpdateGL();
  void UpdateCP();
  void UpdateGoliath();
  void UpdateChangeWeapon();
  void UpdateTutorial();
  void EnableBtns(bool enabled);
  static float GetGrenadeDuration();
  static float GetGLDuration();

 private:
  struct SquadSkill;

  void OnFrame() override;
  void OnLateFrame() override;

  void UpdateMove(TeamChar& leader);
  void MoveToTap(TeamChar& leader);
  void CheckLoading(const TeamChar& leader);
  void UpdateFire(TeamChar& leader);
  void UpdateControlType(TeamChar& leader);
  void UpdateKeys();
  void StartInteraction();
  void StopLeader();
  void ReleaseInput();

  void ShowFormation(bool open);
  void ShowFireType(bool open);
  void UpdateFireTypeKey();
  void HoldsFire(bool holds);
  UIItemControlTeam* FindCard(std::string_view charID) const;

  // A button that still counts tells the player how long; otherwise its count starts, and the answer is true.
  static bool OnControlBtn(UIControlFillButton& btn, float duration, std::function<void()> callback = {});
  static void ReloadMembers();
  void ShowReload();
  void EndReload();
  bool PlaySquadSkill(const SquadSkill& skill);

  bool inputOn_ = true;
  bool isPressed_ = false;
  bool isMission_ = false;  // The sign on the large key has the colour of a mission.
  bool holdsFire_ = false;  // The squad was hurt, and has not fired back yet.
  double lastFire_ = -1e9;  // This is when the squad last had the order to fire.
  bool isShowInteractionPopup_ = false;
  bool isFishing_ = false;
  LifeRef<InteractionObj> fishingObj_;
  double shownReload_ = 0;  // The reload that ends at this time is on the key.
  const FormationInfo *massedFireData_ = nullptr, *speedData_ = nullptr;
  std::pair<int, int> shownAmmo_{-1, -1};
};
