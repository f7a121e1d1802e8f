/*
 * Runs the message box behind the `Hooks` functions. A message first clears what the last one
 * left, then stores its texts and callback, and finally `ShowType` sizes the background, picks the
 * buttons and opens the window. Each button, and closing as well, ends in `Answer`, which closes
 * the window and tells the caller the result. One window serves all messages, so a new message
 * replaces the one on show.
 */
#include "flow/messages/UIWindowMessage.h"

#include <algorithm>

#include "core/object/SceneObjects.h"
#include "core/text/STRING.h"
#include "core/view/Layout.h"
#include "data/texts/SpriteInfo.h"
#include "engine/base/Text.h"
#include "presentation/Hooks.h"
#include "presentation/windows/UIWindowManager.h"

COMPONENT(UIWindowMessage);

namespace {

UIWindowMessage* Find() { return UIWindowManager::Find<UIWindowMessage>(); }

// These constants exist for their initialisers, which fill in the hooks when the program starts.
[[maybe_unused]] const auto isShown = Hooks::IsMessageShown = &UIWindowManager::IsShow<UIWindowMessage>;
[[maybe_unused]] const auto show =
    Hooks::ShowMessage = [](eMessageType type, auto title, auto msg, auto value, MESSAGE::Callback callback) {
      // If no window is found, the message is dropped and its callback isn't called.
      if (UIWindowMessage* const window = Find()) window->ShowMsg(type, title, msg, value, std::move(callback));
    };
[[maybe_unused]] const auto showCounter = Hooks::ShowCounter = [](eMessageType type, auto title, auto msg, int cur,
                                                                  int max, MESSAGE::CountCallback callback) {
  if (UIWindowMessage* const window = Find()) window->ShowCounter(type, title, msg, cur, max, std::move(callback));
};
[[maybe_unused]] const auto update = Hooks::UpdateMessage = [](std::function<std::string()> content) {
  if (UIWindowMessage* const window = Find()) window->UpdateContent(std::move(content));
};

}  // namespace

void UIWindowMessage::ShowMsg(eMessageType type, std::string_view title, std::string_view content,
                              std::string_view value, CallbackDelegate callback) {
  ResetUI();
  SetTitle(title);
  Content->Text = content;
  value_ = value;
  callback_ = std::move(callback);
  // `ShowType` comes last, as it measures `Content` and reads `value_`.
  ShowType(type);
}

void UIWindowMessage::ShowCounter(eMessageType type, std::string_view title, std::string_view content, int cur, int max,
                                  CallbackCountDelegate callbackCount) {
  ResetUI();
  SetTitle(title);
  Content->Text = content;
  SetCounter(cur, max);
  callbackCount_ = std::move(callbackCount);
  ShowType(type);
}

// Clearing both callbacks means that at most one is set afterwards, and clearing
// `updateGetContent_` keeps an old message's function from overwriting the new text.
void UIWindowMessage::ResetUI() {
  callback_ = nullptr;
  callbackCount_ = nullptr;
  value_.clear();
  updateGetContent_ = nullptr;
  Extension::SetYLocalPos(Content->Host(), 0);
  Util::SetActive(Counter, false);
}

void UIWindowMessage::SetTitle(std::string_view title) {
  Title->Text = title.empty() ? STRING::Get(DefaultTitle) : std::string(title);
}

void UIWindowMessage::SetCounter(int cur, int max) {
  CounterSlider->Set(1, static_cast<float>(max), static_cast<float>(cur));
  UpdateCounter();
  // With a `max` of 1 there is nothing to choose, so the counter stays hidden and the text keeps
  // the height that `ResetUI` gave it. The slider is set even so, because `Answer` reads its
  // value.
  const bool choice = max > 1;
  Util::SetActive(Counter, choice);
  if (choice) Extension::SetYLocalPos(Content->Host(), 20);
}

void UIWindowMessage::UpdateCounter() {
  CounterText->Text =
      Format("{0}/{1}", static_cast<int>(CounterSlider->Value()), static_cast<int>(CounterSlider->Max()));
}

void UIWindowMessage::ShowType(eMessageType type) {
  // With a `ContentMin` of 100 and limits of 200 and 400, a text 50 high gives 200, one of 150
  // gives 250 and one of 350 gives 400. `BgMin` must not exceed `BgMax`, or `std::clamp` is
  // undefined.
  Extension::SetHeight(*Bg, std::clamp(Content->PreferredHeight() + ContentMin, BgMin, BgMax));
  UpdateBtn(type);
  Show();
  RebuildLayoutGroups();
}

void UIWindowMessage::UpdateBtn(eMessageType type) {
  using enum eMessageType;
  const auto isOneOf = [type](auto... types) { return ((type == types) || ...); };
  // A type whose name doesn't lead back to a value is unknown, and gets neither a button nor the
  // line.
  const bool known = ValueOf<eMessageType>(NameOf(type)).has_value();
  const bool ads = isOneOf(AdsCancel, AdsRepair);
  Util::SetActive(OKBtn, isOneOf(OKCancel, OK, Review, VersionUpdate, LinkShop, ShopBuy));
  Util::SetActive(CancelBtn, known && !isOneOf(OK, AdsRepair));
  Util::SetActive(FreeAdsBtn, ads);
  Util::SetActive(RepairBtn, type == AdsRepair);
  Util::SetActive(UseItemBtn, type == UseItem);
  Util::SetActive(TrashBtn, type == Trash);
  Util::SetActive(Line, known && !isOneOf(OK, Cancel));

  if (ads) FreeAdsBtn->Play();
  if (type == AdsRepair) RepairValue->Text = value_;
  if (type == UseItem) {
    // The value holds a sprite and a count: "Potion|3" shows the sprite Potion and the text "x3".
    const auto parts = Split(value_, '|');
    SPRITE_INFO::SetSprite(UseItemIcon, parts.front());
    UseItemCount->Text = Format("x{0}", parts.back());
  }
}

void UIWindowMessage::UpdateContent(std::function<std::string()> getContent) {
  updateGetContent_ = std::move(getContent);
  // The first text is fetched at once, so the box needn't wait a frame for it.
  if (updateGetContent_) Content->Text = updateGetContent_();
}

void UIWindowMessage::OnFrame() {
  if (updateGetContent_) Content->Text = updateGetContent_();
}

// Whoever is answered may ask the next question at once.
void UIWindowMessage::Answer(eMessageResultType result) {
  // A window that is already closed answers nothing, so a second press can't answer twice.
  if (!IsShow()) return;
  const int count = static_cast<int>(CounterSlider->Value());
  // The callbacks are taken out before the window closes and called after it. Otherwise a message
  // shown from within the callback would lose its own callback or be closed straight away.
  const auto callback = std::exchange(callback_, nullptr);
  const auto callbackCount = std::exchange(callbackCount_, nullptr);
  // The base class is named because this class's own `Close` calls `Answer` again.
  UIWindow::Close();
  if (callback) return callback(result);
  if (callbackCount) callbackCount(result, count);
}
