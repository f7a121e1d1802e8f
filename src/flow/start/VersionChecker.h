#pragma once

#include <optional>
#include <string>

#include "core/object/PersistentSingleton.h"

// `VersionData` holds the versions that the stores have.
struct VersionData {
  std::string aos, ios;
  FIELDS(aos, ios)
};

// `VersionChecker` asks once in a run of the program whether there is a newer version of the game.
class VersionChecker : public PersistentSingleton<VersionChecker> {
 public:
  std::string VersionURI;  // The document at this address names the versions; without an address nothing is checked.
  FIELDS(VersionURI)

  inline static std::optional<VersionData> Data;
  inline static bool VersionChecked = false;  // The check has been made, whatever came of it.

  static std::string Version();  // This is the store's version, as far as it is known.
  static bool CheckVersion();    // The result is true if there is a newer version.

 protected:
  void OnAwake() override;

 private:
  void Receive(const std::optional<std::string>& document);
};
