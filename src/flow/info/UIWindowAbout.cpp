/*
 * Opens the credits: the entries are found and filled at the first show, and at each show they
 * play in turn while the title's picture is loaded. Closing destroys that picture again.
 */
#include "flow/info/UIWindowAbout.h"

#include "core/object/LoadResource.h"
#include "core/object/SceneObjects.h"
#include "core/view/Tweens.h"

COMPONENT(UIWindowAbout);

void UIWindowAbout::OnShow() {
  UIWindow::OnShow();
  if (Items.empty()) FindItems();
  // Each entry starts 0.15 seconds after the one before, so the third begins at 0.3 seconds.
  for (size_t i = 0; i < Items.size(); ++i) Items[i]->Play(0.15f * static_cast<float>(i));
  MyTitle = Util::LoadResource<TitleBG>("Title/TitleBG");
  if (MyTitle) MyTitle->Play(false);
}

void UIWindowAbout::FindItems() {
  constexpr std::string_view icons[] = {"UI_Icon_W_PD", "UI_Icon_W_Program", "UI_Icon_W_Art", "UI_Icon_W_Animation",
                                        "UI_Icon_W_Desgin"};
  for (UIItemAbout* const item : Host().GetAllBelow<UIItemAbout>()) {
    // The count so far serves as index: the first entry gets icon 0 and number 1. There must be no
    // more entries than icons.
    item->Set(icons[Items.size()], static_cast<int>(Items.size()) + 1);
    Items.emplace_back(item);
  }
}

void UIWindowAbout::Close() {
  Util::Destroy(MyTitle);
  UIWindow::Close();
}

Routine UIWindowAbout::EnableTouch_() {
  co_await RealSeconds(1);
  TouchBtn->Interactable(true);
}

Routine UIWindowAbout::PlayClose_() {
  constexpr float duration = 0.4f;
  Extension::DOFade(Group, 1, 0, duration, true);
  co_await RealSeconds(duration);
  Close();
}
