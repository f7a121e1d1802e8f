/*
 * Fetches the stores' versions and compares them with this one. `OnAwake` sends the request, and
 * `Receive` keeps what can be read and sets `VersionChecked`, for which `IntroMain` waits.
 */
#include "flow/start/VersionChecker.h"

#include "core/text/Cells.h"
#include "core/util/Machine.h"
#include "engine/base/Json.h"
#include "engine/base/Log.h"
#include "engine/base/Text.h"
#include "engine/device/Http.h"
#include "engine/scene/ComponentClass.h"
#include "engine/scene/Event.h"

COMPONENT(VersionChecker);

// Without data this is the game's own version, so `CheckVersion` finds nothing newer.
std::string VersionChecker::Version() { return Data && !Data->aos.empty() ? Data->aos : GAME_VERSION; }

bool VersionChecker::CheckVersion() {
  const std::string stored = Version();
  const auto theirs = Split(stored, '.'), ours = Split(GAME_VERSION, '.');
  for (size_t i = 0; i < std::min(theirs.size(), ours.size()); ++i) {
    // Parts are compared as numbers: 1.10 is newer than 1.9. If all shared parts are equal, as in
    // 1.2 and 1.2.1, neither counts as newer.
    const int their = Extension::ToInt32(theirs[i]), our = Extension::ToInt32(ours[i]);
    if (their != our) return their > our;
  }
  return false;
}

void VersionChecker::OnAwake() {
  if (VersionChecked) return;
  if (VersionURI.empty() || !Util::IsNetworkAble(false)) return Receive({});
  Http::Get(VersionURI, 3, Bind(this, &VersionChecker::Receive));
}

void VersionChecker::Receive(const std::optional<std::string>& document) {
  // This comes before any return, so that a failure ends the waiting too.
  VersionChecked = true;
  if (!document || document->empty()) return;
  VersionData data;
  if (std::string error; Json::Read(*document, data, error))
    Data = data;
  else
    Log::Warning("can't read which version there is: " + error);
}
