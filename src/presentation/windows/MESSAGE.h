#pragma once

#include <functional>
#include <string>
#include <string_view>

#include "engine/base/Enumeration.h"

// Which buttons the message box has.
ENUMERATION(eMessageType, OKCancel, OK, Cancel, Review, VersionUpdate, LinkShop, ShopBuy, AdsCancel, AdsRepair, UseItem,
            Trash)
// What the player has answered. Whoever closes the box without a choice cancels.
ENUMERATION(eMessageResultType, OK, Cancel, Ads)

// Asks the player something, from anywhere. There is one box: a new question takes the place of an open one, whose
// asker then gets no answer.
namespace MESSAGE {

using Callback = std::function<void(eMessageResultType result)>;
using CountCallback = std::function<void(eMessageResultType result, int count)>;

bool IsShow();
// Without a title the box has its usual one. `value` is the price of a repair as text, or "sprite|count" of the item to
// be used.
void Show(eMessageType type, std::string_view msg, Callback callback = {});
void Show(eMessageType type, std::string_view title, std::string_view msg, Callback callback);
void Show(eMessageType type, std::string_view title, std::string_view msg, std::string_view value, Callback callback);
// Also asks how many, from 1 to `max`.
void ShowCounter(eMessageType type, std::string_view title, std::string_view msg, int cur, int max,
                 CountCallback callback);
// From now on the open box asks for its text each frame.
void UpdateContent(std::function<std::string()> content);
inline void LinkShop() {}

}  // namespace MESSAGE
