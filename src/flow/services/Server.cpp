/*
 * Keeps a moment of time in `Data` together with the real seconds at which it was taken, and works
 * out the present from both. `LoadData` sets the device's time first, and `Receive` replaces it if
 * the cloud's answer can be used.
 */
#include "flow/services/Server.h"

#include "core/text/Times.h"
#include "engine/base/Json.h"
#include "engine/device/App.h"
#include "engine/scene/Time.h"
#include "flow/services/BackendManager.h"
#include "save/Hooks.h"

namespace {

// The server's clock goes on while nobody sees the game.
double Elapsed() { return Time::RealNow() + App::Away; }

[[maybe_unused]] const auto serverMs = Hooks::ServerMs = [] { return Util::DateTimeToMs(SERVER::UtcNow()); };

}  // namespace

DateTime Server::Now() const {
  if (Data.ServerTime == 0) return DateTime::UtcNow();  // nobody has asked yet
  // A `ServerTime` of 1,000,000 taken at 20 seconds gives 1,030,000 ms at 50 seconds.
  return Util::MsToDateTime(Data.ServerTime).AddSeconds(Elapsed() - StartTime);
}

void Server::LoadData(std::function<void(bool)> callback) {
  Set({false, Time::UtcMs()});
  const BackendManager::DataCallback answer =
      Bind(this, [callback = std::move(callback)](Server& self, bool success, const std::string& json) {
        callback(success && self.Receive(json));
      });
  BackendManager::Inst().CallFunctions("Util_GetServerData", nullptr, answer);
}

bool Server::Receive(const std::string& json) {
  // Reading into a copy leaves the running clock alone if the answer is refused.
  ServerData received = Data;
  if (!Json::Read(json, received) || !ServerData::IsPossible(received.ServerTime)) return false;
  Set(received);
  Initialized = true;
  return true;
}

void Server::Set(const ServerData& data) {
  Data = data;
  StartTime = Elapsed();
}
