#pragma once

#include <string_view>
#include <vector>

#include "presentation/windows/UIWindow.h"

class Label;
class UIItemFormation;
class UIItemFormationTeam;
struct FormationInfo;

// Who leads the squad and how it stands. Every choice counts at once.
class UIWindowFormation : public UIWindow {
 public:
  Ref<Label> Title, Desc;
  Ref<UiRect> HotKeyAdd, HotKeyDel;
  Ref<UiRect> FormationNode, CharNode;
  std::vector<Ref<UIItemFormationTeam>> Teams;  // These are the cards at the side.
  std::vector<Ref<UIItemFormationTeam>> Chars;  // These are the figures below `CharNode`.
  FIELDS_AFTER(UIWindow, Title, Desc, HotKeyAdd, HotKeyDel, FormationNode, CharNode, Teams, Chars)
  OPERATIONS_AFTER(UIWindow, OnAddHotKey, OnDelHotKey)

  std::vector<Ref<UIItemFormation>> Formations;

  void Init() override;
  using UIWindow::Show;
  void Show() override;
  void UpdateAll();
  void UpdateFormation();
  void UpdateTeams();
  void UpdateHotKey(std::string_view formationID);
  void OnChangeFormation(const FormationInfo& data);
  void OnAddHotKey();
  void OnDelHotKey();

 private:
  void PlaceFigures(const FormationInfo& formation);
};
