/*
 * Shows one answer of a dialogue and reports the choice. Each of the three setters fills the row
 * through `Set` and stores its own callback. `OnClick` goes by `Data.Type` alone, so the type has
 * to match the setter that was used: an empty callback would throw.
 */
#include "flow/story/UIItemDialogueMenu.h"

#include "core/object/ObjectPool.h"
#include "core/object/SceneObjects.h"
#include "core/text/STRING.h"
#include "data/texts/SpriteInfo.h"
#include "engine/ui/Label.h"
#include "engine/ui/Shortcut.h"
#include "engine/ui/UiImage.h"
#include "presentation/sound/SoundManager.h"

COMPONENT(UIItemDialogueMenu);

void UIItemDialogueMenu::Set(const DialogueSelectData& data) {
  Data = data;
  Title->Text = STRING::Get(data.Title);
  // Rows come back from the pool, so this undoes the alignment and the icon that `SetExit` may
  // have left. For the same reason `SetExit` makes its changes after `Set`.
  Title->Align = eAlign::MiddleLeft;
  Util::SetActive(Icon, false);
  Light(false, false);
}

void UIItemDialogueMenu::Light(bool lit, bool takesKeys) {
  Util::SetActive(Lit, lit);
  // The keys answer only on a lit row, and only if the caller allows it.
  Keys->Enabled(lit && takesKeys);
}

void UIItemDialogueMenu::SetFunction(const DialogueSelectData& data, std::function<void(eFunction)> callback) {
  Set(data);
  CallbackFunction = std::move(callback);
}

void UIItemDialogueMenu::SetDialogue(const DialogueSelectData& data, std::function<void(std::string_view)> callback) {
  Set(data);
  CallbackDialogue = std::move(callback);
}

void UIItemDialogueMenu::SetExit(const DialogueSelectData& data, std::function<void()> callback) {
  Set(data);
  CallbackClose = std::move(callback);
  Title->Align = eAlign::MiddleRight;
  Util::SetActive(Icon, true);
  SPRITE_INFO::SetSprite(Icon, "UI_Icon_W_Exit_Left");
}

// The next row of the dialogue may use this very object for one of its own answers, so copies are called.
void UIItemDialogueMenu::OnClick() {
  switch (Data.Type) {
    case eSelectType::Exit:
      std::function{CallbackClose}();
      break;
    case eSelectType::Dialogue:
      // The ID is copied as well, because `Set` may replace `Data` during the call.
      std::function{CallbackDialogue}(std::string(Data.DialogueID));
      break;
    case eSelectType::Function:
      std::function{CallbackFunction}(Data.Function);
      break;
    case eSelectType::None:
      break;
  }
  SoundManager::Inst().PlaySound("S_UI_DIALOGUE_SELECT");
}

// The object goes back to the pool with its old callbacks, which stay until a setter replaces
// them.
void UIItemDialogueMenu::Remove() { ObjectPool::Despawn(&Host()); }
