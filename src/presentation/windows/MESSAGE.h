#pragma once

#include <functional>
#include <string>
#include <string_view>

#include "engine/base/Enumeration.h"

// `eMessageType` says which buttons the message box has.
ENUMERATION(eMessageType, OKCancel, OK, Cancel, Review, VersionUpdate, LinkShop, ShopBuy, AdsCancel, AdsRepair, UseItem,
            Trash)
// The result is the player's answer. Closing the box without a choice counts as `Cancel`.
ENUMERATION(eMessageResultType, OK, Cancel, Ads)

// `MESSAGE` asks the player something, from anywhere. There is only one box: a new question replaces an open question,
// whose asker then gets no answer.
namespace MESSAGE {

using Callback = std::function<void(eMessageResultType result)>;
using CountCallback = std::function<void(eMessageResultType result, int count)>;

bool IsShow();
// Without a title the box has its default title. `value` is the price of a repair as text, or "sprite|count" of the
// item to be used.
void Show(eMessageType type, std::string_view msg, Callback callback = {});
void Show(eMessageType type, std::string_view title, std::string_view msg, Callback callback);
void Show(eMessageType type, std::string_view title, std::string_view msg, std::string_view value, Callback callback);
// `ShowCounter` also asks how many, from 1 to `max`.
void ShowCounter(eMessageType type, std::string_view title, std::string_view msg, int cur, int max,
                 CountCallback callback);
// After this call, the open box asks `content` for its text each frame.
void UpdateContent(std::function<std::string()> content);
inline void LinkShop() {}

}  // namespace MESSAGE
