#pragma once

#include <functional>
#include <memory>
#include <string>
#include <string_view>

#include "flow/services/AccountProvider.h"
#include "flow/services/AdsProvider.h"
#include "flow/services/CloudProvider.h"

// `Services` holds the providers of the cloud, the player's account and the ads. The providers that come with the game
// need no network.
namespace Services {

extern std::unique_ptr<CloudProvider> Cloud;
extern std::unique_ptr<AccountProvider> Account;
extern std::unique_ptr<AdsProvider> Ads;

// The game's own cloud and account keep their files in this folder. It isn't part of the player's data, so that it
// outlives them and several installations can share it. FARFALL_SERVICES names another place.
void Folder(std::string_view path);
const std::string& Folder();
// Another game may be changing the same files. `Change` keeps it out while `change` reads a file there and writes it
// back, which happens at once or in a later frame. A game that keeps the folder for seconds has come to a halt; then
// `isFree` is false, and nothing may be written.
void Change(std::function<void(bool isFree)> change);

// `Answer` gives an answer in the next frame, which is how every provider keeps its promise never to answer inside a
// call.
void Answer(std::function<void()> answer);
template <class Call, class... Values>
  requires(sizeof...(Values) > 0)
void Answer(Call answer, Values... values) {
  Answer([answer = std::move(answer), ... values = std::move(values)] { answer(values...); });
}

}  // namespace Services
