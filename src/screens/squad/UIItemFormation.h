/*
 * Declares an entry that keeps a pointer to its formation without owning it, so the formation must
 * outlive the entry or its next `Set`.
 */
#pragma once

#include <functional>
#include <string_view>

#include "presentation/windows/BaseUI.h"

class Button;
class Label;
class UiImage;
struct FormationInfo;

// One formation in the rail of the formation window.
class UIItemFormation : public BaseUI {
 public:
  Ref<Button> Btn;
  Ref<UiImage> Focus, Icon, HotKey;
  Ref<Label> Name;
  FIELDS(Btn, Focus, Icon, HotKey, Name)
  OPERATIONS(OnClick)

  const FormationInfo* Data = nullptr;
  // It may be empty; a click is then ignored, as it is without a formation.
  std::function<void(const FormationInfo&)> ClickCallback;

  void Set(const FormationInfo* data, std::function<void(const FormationInfo&)> clickCallback);
  void SetHotKey(bool isHotKey);
  void SetFocus(bool focused);
  bool Equals(std::string_view formationID) const;
  void OnClick();
};
