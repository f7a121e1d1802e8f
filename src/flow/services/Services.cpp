#include "flow/services/Services.h"

#include <cstdlib>

#include "core/object/PersistentSingleton.h"
#include "engine/base/Text.h"
#include "engine/device/Files.h"
#include "engine/scene/Time.h"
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

bool ChangeNow(const std::function<void(bool)>& change) {
  const Files::Lock lock(Folder(), Files::Lock::IfTaken::GiveUp);
  if (!lock.IsTakenByAnother()) change(true);
  return !lock.IsTakenByAnother();
}

// Runs while scenes come and go.
class Answers : public PersistentSingleton<Answers> {
 public:
  static void Give(std::function<void()> answer) { Inst().StartRoutine(Later(std::move(answer))); }
  static void Retry(std::function<void(bool)> change) { Inst().StartRoutine(WhenFree(std::move(change))); }

 private:
  static Routine Later(std::function<void()> answer) {
    co_await NextFrame();
    answer();
  }
  static Routine WhenFree(std::function<void(bool)> change) {
    constexpr double longest = 3;
    for (const double end = Time::RealNow() + longest; Time::RealNow() < end;) {
      co_await NextFrame();
      if (ChangeNow(change)) co_return;
    }
    change(false);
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

void Change(std::function<void(bool)> change) {
  if (!ChangeNow(change)) Answers::Retry(std::move(change));
}

void Answer(std::function<void()> answer) { Answers::Give(std::move(answer)); }

}  // namespace Services
