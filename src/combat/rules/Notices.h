#pragma once

#include <functional>
#include <string>
#include <string_view>

// What the player is told from many places alike.
namespace GameUtil {

// Shows the text of that key as a plain notice.
void Notice(std::string_view key);
// Does the same and answers false, for a rule that says why it does nothing.
[[nodiscard]] bool Refuse(std::string_view key);
// Puts a question that can be answered with OK or Cancel. Without a title key the box has its usual title.
void Ask(std::string_view titleKey, std::string_view key, std::function<void()> onOK);

std::string GetCooltimeText(float seconds);
void NoticeCoolTime(float seconds);
// Errors of this kind aren't shown to players.
inline void ErrorNotice(std::string_view /*message*/) {}

}  // namespace GameUtil
