#pragma once

#include <initializer_list>
#include <optional>
#include <string>
#include <string_view>

// What the game asks of the machine it runs on.
namespace Device {
std::string Language();  // two letters: "de", "zh"; "en" if nobody says

enum class Network { None, Carrier, Local };
Network Reach();
void Reach(std::optional<Network> pretended);  // for tests; nothing goes back to the real one

void Clipboard(std::string_view text);
bool OpenLink(const std::string& url);  // in the browser; nothing but web pages
void StayAwake(bool stay);              // or let the screen go dark by itself

// Pauses and pulses in turn, in milliseconds. No machine that the game runs on so far can do it.
inline void Vibrate(std::initializer_list<int> /*pattern*/) {}
}  // namespace Device
