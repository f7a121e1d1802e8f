/*
 * Passes small requests to SDL, and judges the network by the machine's own interfaces, without
 * sending anything. A pretended network takes the place of that check until it is reset.
 */
#include "engine/device/Device.h"

#include <SDL2/SDL.h>
#include <ifaddrs.h>
#include <net/if.h>

#include <algorithm>
#include <memory>

#include "engine/base/Log.h"

namespace Device {
namespace {

std::optional<Network> pretended;

Network ReachOf(const ifaddrs& address) {
  constexpr unsigned works = IFF_UP | IFF_RUNNING;
  // An interface may have no address, and one that is switched on but has no connection is up
  // without running.
  if (!address.ifa_addr || (address.ifa_flags & works) != works || (address.ifa_flags & IFF_LOOPBACK))
    return Network::None;
  const int family = address.ifa_addr->sa_family;
  if (family != AF_INET && family != AF_INET6) return Network::None;
  const std::string_view name = address.ifa_name;
  return name.starts_with("ww") || name.starts_with("ppp") ? Network::Carrier : Network::Local;
}

}  // namespace

std::string Language() {
  const std::unique_ptr<SDL_Locale, void (*)(void*)> locales(SDL_GetPreferredLocales(), SDL_free);
  return locales && locales.get()->language ? locales.get()->language : "en";
}

Network Reach() {
  if (pretended) return *pretended;
  ifaddrs* first = nullptr;
  if (getifaddrs(&first) != 0) return Network::None;
  Network best = Network::None;
  // The order of the enum makes this work: with both a modem and a cable, `Local` beats `Carrier`.
  for (const ifaddrs* a = first; a; a = a->ifa_next) best = std::max(best, ReachOf(*a));
  freeifaddrs(first);
  return best;
}

void Reach(std::optional<Network> now) { pretended = now; }

void Clipboard(std::string_view text) {
  if (SDL_SetClipboardText(std::string(text).c_str()) != 0)
    Log::Warning(std::string("no clipboard: ") + SDL_GetError());
}

bool OpenLink(const std::string& url) {
  const bool web = url.starts_with("https://") || url.starts_with("http://");
  // Spaces, control characters and bytes beyond ASCII are refused, whether `char` is signed or
  // not, so other characters must come percent-encoded. The prefix must be in lower case.
  const bool plain = std::ranges::all_of(url, [](char c) { return c > ' ' && c < 127; });
  return web && plain && SDL_OpenURL(url.c_str()) == 0;
}

void StayAwake(bool stay) { stay ? SDL_DisableScreenSaver() : SDL_EnableScreenSaver(); }

}  // namespace Device
