#pragma once

#include <initializer_list>
#include <optional>
#include <string>
#include <string_view>

// `Device` offers the services of the machine that the game runs on.
namespace Device {
std::string Language();  // The language is two letters, such as "de" or "zh", and "en" if the system names none.

enum class Network { None, Carrier, Local };
Network Reach();
// Tests call this to pretend a network; `std::nullopt` brings back the real one.
void Reach(std::optional<Network> pretended);

void Clipboard(std::string_view text);
bool OpenLink(const std::string& url);  // Only web addresses are opened, in the browser.
void StayAwake(bool stay);              // With false, the screen may go dark by itself.

// The pattern lists pauses and pulses in turn, in milliseconds. No machine that the game runs on so far can vibrate.
inline void Vibrate(std::initializer_list<int> /*pattern*/) {}
}  // namespace Device
