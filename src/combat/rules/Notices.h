#pragma once

#include <string>
#include <string_view>

// What the player is told from many places alike.
namespace GameUtil {

std::string GetCooltimeText(float seconds);
void NoticeCoolTime(float seconds);
// Errors of this kind aren't shown to players.
inline void ErrorNotice(std::string_view /*message*/) {}

}  // namespace GameUtil
