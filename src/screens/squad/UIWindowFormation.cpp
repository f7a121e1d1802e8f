/*
 * Runs the formation window: a rail of formations, the cards of the squad and its figures on the
 * floor. `Init` builds the rail once, and each `Show` redraws everything from the save. A click in
 * the rail goes to `FORMATION_INFO`, whose callback redraws the formation, so the choice itself is
 * kept in the save and not in the window.
 */
#include "screens/squad/UIWindowFormation.h"

#include "combat/rules/Notices.h"
#include "core/object/ObjectPool.h"
#include "core/object/SceneObjects.h"
#include "core/text/STRING.h"
#include "data/squad/FormationInfo.h"
#include "engine/draw/Extent.h"
#include "engine/ui/Label.h"
#include "presentation/windows/NOTICE.h"
#include "save/facade/USER.h"
#include "screens/squad/UIItemFormation.h"
#include "screens/squad/UIItemFormationTeam.h"

COMPONENT(UIWindowFormation);

namespace {

// The answer can be null, so callers check it before use.
const FormationInfo* Chosen() { return USER::Data().FormationData(); }

void TellAbout(const FormationInfo& formation, std::string_view key) {
  NOTICE::Show(STRING::GetFormat(key, STRING::Get(formation.FormationName())));
}

}  // namespace

void UIWindowFormation::Init() {
  UIWindow::Init();
  for (const FormationInfo* const formation : FORMATION_INFO::GetList(eFormationType::Normal)) {
    auto* const item = ObjectPool::Spawn<UIItemFormation>(&FormationNode->Host());
    if (!item) return;
    item->Set(formation, Bind(this, &UIWindowFormation::OnChangeFormation));
    Formations.emplace_back(item);
  }
}

void UIWindowFormation::Show() {
  UIWindow::Show();
  UpdateAll();
}

void UIWindowFormation::UpdateAll() {
  UpdateFormation();
  UpdateTeams();
}

void UIWindowFormation::UpdateFormation() {
  const FormationInfo* const chosen = Chosen();
  // Without a chosen formation, every entry loses its focus, while title, description and figures
  // stay as they were.
  for (UIItemFormation* const item : Formations) item->SetFocus(chosen && item->Equals(chosen->FormationID()));
  if (!chosen) return;
  Title->Text = STRING::Get(chosen->FormationName());
  Desc->Text = STRING::Get(chosen->FormationDECS());
  UpdateHotKey(chosen->FormationID());
  PlaceFigures(*chosen);
}

// The leader stands at the origin, and the group as a whole is then moved to the middle of the floor.
void UIWindowFormation::PlaceFigures(const FormationInfo& formation) {
  const auto squad = USER::GetTeams();
  Extent group;
  // The origin is counted even if no figure is placed there, so the box is never empty.
  group.Add({});
  for (size_t i = 0; i < std::min(squad.size(), Chars.size()); ++i) {
    // The place follows from the member's slot, not from his index. Figure and member share the
    // index `i` here and in `UpdateTeams`, so both must go through the squad in the same order.
    const Vec2 place = FORMATION_INFO::GetUIPos(formation, squad[i]->TeamSlot);
    Chars[i]->MyRect()->AnchoredPosition(place);
    group.Add(place);
  }
  // If the places span (-40, -60) to (40, 0), the centre is (0, -30) and the node moves to (0,
  // 30).
  CharNode->AnchoredPosition(-group.Box().Center());
}

void UIWindowFormation::UpdateTeams() {
  const auto squad = USER::GetTeams();
  for (const auto* const entries : {&Teams, &Chars}) {
    // `Set` shows the entries it fills, so hiding all of them first leaves the surplus hidden: 3
    // members and 5 entries leave 2 unseen.
    Util::SetActive(*entries, false);
    for (size_t i = 0; i < std::min(squad.size(), entries->size()); ++i) (*entries)[i]->Set(squad[i]);
  }
}

void UIWindowFormation::UpdateHotKey(std::string_view formationID) {
  const bool isHotKey = USER::IsFormationHotKey(formationID);
  // Just one of the two buttons is offered, and the mark in the rail is kept in step with it.
  Util::SetActive(HotKeyAdd, !isHotKey);
  Util::SetActive(HotKeyDel, isHotKey);
  for (UIItemFormation* const item : Formations)
    if (item->Equals(formationID)) item->SetHotKey(isHotKey);
}

void UIWindowFormation::OnChangeFormation(const FormationInfo& data) {
  // The redraw is passed as a callback, so it is `FORMATION_INFO` that decides when it runs.
  FORMATION_INFO::OnChangeFormation(data, [this] { UpdateFormation(); });
}

void UIWindowFormation::OnAddHotKey() {
  const FormationInfo* const chosen = Chosen();
  if (!chosen) return;
  // Adding can be refused; then a notice is shown and the buttons and marks stay unchanged.
  if (!USER::AddFormationHotKey(chosen->FormationID())) return GameUtil::Notice("TXT_FORMATION_HOTKEY_MSG_01");
  UpdateHotKey(chosen->FormationID());
  TellAbout(*chosen, "TXT_FORMATION_HOTKEY_MSG_02");
}

void UIWindowFormation::OnDelHotKey() {
  const FormationInfo* const chosen = Chosen();
  if (!chosen) return;
  USER::DelFormationHotKey(chosen->FormationID());
  // The save is changed first, because `UpdateHotKey` reads the new state from there.
  UpdateHotKey(chosen->FormationID());
  TellAbout(*chosen, "TXT_FORMATION_HOTKEY_MSG_03");
}
