#include "flow/services/Services.h"

#include <cstdlib>

#include "core/object/PersistentSingleton.h"
#include "engine/base/Text.h"
#include "engine/device/Files.h"
#include "flow/services/HouseAds.h"
#include "flow/services/LocalAccount.h"
#include "flow/services/LocalCloud.h"

namespace Services {
namespace {

std::string folder;

std::string UsualFolder() {
  if (const char* const named = std::getenv((ToUpper(GAME_NAME) + "_SERVICES").c_str()); named && *named) return named;
  std::string players = Files::Folder();
  while (players.ends_with('/')) players.pop_back();
  return players + "-services";
}

// Runs while scenes come and go.
class Answers : public PersistentSingleton<Answers> {
 public:
  static void Give(std::function<void()> answer) { Inst().StartRoutine(Later(std::move(answer))); }

 private:
  static Routine Later(std::function<void()> answer) {
    co_await NextFrame();
    answer();
  }
};

}  // namespace

std::unique_ptr<CloudProvider> Cloud = std::make_unique<LocalCloud>();
std::unique_ptr<AccountProvider> Account = std::make_unique<LocalAccount>();
std::unique_ptr<AdsProvider> Ads = std::make_unique<HouseAds>();

void Folder(std::string_view path) { folder = path; }
const std::string& Folder() {
  if (folder.empty()) folder = UsualFolder();
  return folder;
}

Files::Lock LockFolder() { return {Folder(), Files::Lock::IfTaken::Wait}; }

void Answer(std::function<void()> answer) { Answers::Give(std::move(answer)); }

}  // namespace Services
