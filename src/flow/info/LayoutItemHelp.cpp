/*
 * Fills one row of the help list from its page. A press goes to the window's `SelectItem`, which
 * in turn calls `Select` on the rows, so a row never selects itself.
 */
#include "flow/info/LayoutItemHelp.h"

#include "core/object/SceneObjects.h"
#include "core/text/STRING.h"
#include "data/texts/SpriteInfo.h"
#include "flow/info/UIWindowHelp.h"

COMPONENT(LayoutItemHelp);

void LayoutItemHelp::Init(UIWindow* parentWin, Object* parent, int index, const HelpInfo* data) {
  BaseLayoutItem::Init(parentWin, parent, index, data);
  HelpWin = static_cast<UIWindowHelp*>(parentWin);
  Btn = Host().Get<Button>();
  Data = data;
  Select(false);
  SPRITE_INFO::SetSprite(Icon, data->HelpIcon());
  Name->Text = STRING::Get(data->HelpName());
}

void LayoutItemHelp::Select(bool selected) {
  Util::SetActive(SelectedBG, selected);
  // The selected row can't be pressed again until it is deselected.
  Btn->Interactable(!selected);
}

void LayoutItemHelp::OnItemClick() { HelpWin->SelectItem(Index); }
