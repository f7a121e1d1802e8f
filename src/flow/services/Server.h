#pragma once

#include "core/object/PersistentSingleton.h"
#include "core/text/DateTime.h"
#include "flow/services/ServerData.h"

// `Server` is the clock that counts for the game, whatever the device's clock says. It asks the cloud for the time
// once, and goes on from there by real seconds. Code reaches it through `SERVER`.
class Server : public PersistentSingleton<Server> {
 public:
  ServerData Data;
  double StartTime = 0;  // `Data` was true so many real seconds after the program's start.
  bool Initialized = false;

  DateTime Now() const;
  // Until the cloud answers, and if it never does, the clock counts from the device's time.
  void LoadData(std::function<void(bool success)> callback);

 private:
  void Set(const ServerData& data);
  bool Receive(const std::string& json);
};

namespace SERVER {
inline const ServerData& Data() { return Server::Inst().Data; }
inline bool Valid() { return Data().Valid; }
inline DateTime UtcNow() { return Server::Inst().Now(); }
inline DateTime UtcToday() { return UtcNow().Date(); }
inline DateTime Now() { return UtcNow().ToLocal(); }
inline DateTime Today() { return Now().Date(); }
}  // namespace SERVER
