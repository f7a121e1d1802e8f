#pragma once

#include <optional>
#include <string>

#include "core/object/PersistentSingleton.h"

// The versions that the stores have.
struct VersionData {
  std::string aos, ios;
  FIELDS(aos, ios)
};

// Asks once in a run of the program whether there is a newer version of the game.
class VersionChecker : public PersistentSingleton<VersionChecker> {
 public:
  std::string VersionURI;  // of the document that tells; without one nobody asks
  FIELDS(VersionURI)

  inline static std::optional<VersionData> Data;
  inline static bool VersionChecked = false;  // whatever came of it

  static std::string Version();  // in the store, as far as known
  static bool CheckVersion();    // there is a newer one

 protected:
  void OnAwake() override;

 private:
  void Receive(const std::optional<std::string>& document);
};
