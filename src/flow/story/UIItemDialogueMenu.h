#pragma once

#include <functional>
#include <string_view>

#include "data/story/DialogueInfo.h"
#include "engine/scene/ComponentClass.h"

class Label;
class Shortcut;
class UiImage;

// One of the answers among which the player chooses in a dialogue.
class UIItemDialogueMenu : public Component {
 public:
  Ref<Label> Title;
  Ref<UiImage> Icon, Lit;
  Ref<Shortcut> Keys;
  FIELDS(Title, Icon, Lit, Keys)
  OPERATIONS(OnClick)

  DialogueSelectData Data;
  std::function<void(eFunction)> CallbackFunction;
  std::function<void(std::string_view dialogueID)> CallbackDialogue;
  std::function<void()> CallbackClose;

  void Set(const DialogueSelectData& data);
  void SetFunction(const DialogueSelectData& data, std::function<void(eFunction)> callback);
  void SetDialogue(const DialogueSelectData& data, std::function<void(std::string_view dialogueID)> callback);
  void SetExit(const DialogueSelectData& data, std::function<void()> callback);

  void Light(bool lit, bool takesKeys);  // The lit answer is the one that the keyboard gives.
  void OnClick();
  void Remove();
};
