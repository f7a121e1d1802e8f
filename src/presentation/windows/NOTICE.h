#pragma once

#include <functional>
#include <string_view>

#include "core/text/Format.h"

class UIItemNotice;

// `NOTICE` tells the player something that needs no answer. Each of the three layers shows one notice at a time.
namespace NOTICE {

using Callback = std::function<void(UIItemNotice& item)>;  // The callback gets the notice once it is shown.

inline constexpr float Duration = 4;

bool IsShow();
void Show(std::string_view text, float delay = 0, int layer = 0, float duration = Duration, Callback callback = {});
template <class... Values>
void ShowFormat(std::string_view format, const Values&... args) {
  Show(Format(format, args...));
}
void Fail(std::string_view text, bool sound = true);
void AllClear();  // Only layer 0 is cleared.

}  // namespace NOTICE
