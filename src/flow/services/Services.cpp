/*
 * Starts the game with its own providers and guards the folder their files share. `Change` tries
 * at once under a file lock, and hands what fails to a queue in `Answers`, which tries again frame
 * by frame. `Answer` uses the same object to put off a callback by one frame.
 */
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
  // Without its last slashes, `/data/game/` becomes `/data/game-services`, a neighbour of the
  // players' folder and not a part of it.
  std::string players = Files::Folder();
  while (players.ends_with('/')) players.pop_back();
  return players + "-services";
}

// The lock lasts until the return, so `change` finishes under it. On false, `change` hasn't been
// called and can be tried again.
bool ChangeNow(const std::function<void(bool)>& change) {
  const Files::Lock lock(Folder(), Files::Lock::IfTaken::GiveUp);
  if (lock.IsTakenByAnother()) return false;
  change(true);
  return true;
}

// Runs while scenes come and go.
class Answers : public PersistentSingleton<Answers> {
 public:
  static void Give(std::function<void()> answer) { Inst().StartRoutine(Later(std::move(answer))); }
  static void Retry(std::function<void(bool)> change) { Inst().StartRoutine(Inst().WhenFree(std::move(change))); }
  static bool IsRetrying() { return IsValid() && Inst().last_ != Inst().next_; }

 private:
  static Routine Later(std::function<void()> answer) {
    co_await NextFrame();
    answer();
  }
  // Changes keep their order: an older one that comes after a newer one would undo it.
  Routine WhenFree(std::function<void(bool)> change) {
    constexpr double longest = 3;
    const int turn = last_++;
    bool isDone = false;
    for (const double end = Time::RealNow() + longest; !isDone && Time::RealNow() < end;) {
      co_await NextFrame();
      isDone = turn == next_ && ChangeNow(change);
    }
    if (!isDone) change(false);
    // The turn passes on even after a failure, or the changes behind it would wait in vain.
    ++next_;
  }

  int next_ = 0, last_ = 0;  // These are the turns of the oldest change that waits, and of the next one to come.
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
  // While older changes wait, a new one joins them even if the folder is free.
  if (Answers::IsRetrying() || !ChangeNow(change)) Answers::Retry(std::move(change));
}

void Answer(std::function<void()> answer) { Answers::Give(std::move(answer)); }

}  // namespace Services
