/*
 * Marks the present language by its tint and disables its button.
 */
#include "flow/settings/UIItemLanguage.h"

COMPONENT(UIItemLanguage);

void UIItemLanguage::Check(bool marked) {
  Btn->Interactable(!marked);
  Value->Tint = Color::Hex(marked ? 0xFFF26B : 0xFFFFFF);
}
