#include "engine/base/Parallel.h"

#include <algorithm>
#include <atomic>
#include <mutex>
#include <semaphore>
#include <thread>
#include <vector>

namespace {

// The threads stay and wait, since to start them would take longer than much of what they do.
class Team {
 public:
  Team() {
    for (unsigned i = 1; i < std::thread::hardware_concurrency(); ++i)
      others_.emplace_back([this](std::stop_token end) {
        for (start_.acquire(); !end.stop_requested(); start_.acquire()) {
          TakePart();
          done_.release();
        }
      });
  }
  ~Team() {
    for (std::jthread& other : others_) other.request_stop();
    start_.release(static_cast<ptrdiff_t>(others_.size()));
  }

  void Do(size_t count, const std::function<void(size_t)>& work) {
    work_ = &work;
    count_ = count;
    next_ = 0;
    const auto helpers = static_cast<ptrdiff_t>(std::min(count - 1, others_.size()));
    start_.release(helpers);
    TakePart();
    for (ptrdiff_t i = 0; i < helpers; ++i) done_.acquire();
  }

 private:
  // Whoever left early would free what the others still work with.
  void TakePart() noexcept {
    for (size_t item; (item = next_++) < count_;) (*work_)(item);
  }

  const std::function<void(size_t)>* work_ = nullptr;
  size_t count_ = 0;
  std::atomic<size_t> next_ = 0;
  std::counting_semaphore<> start_{0}, done_{0};
  std::vector<std::jthread> others_;  // last, since they use all the others
};

}  // namespace

void InParallel(size_t count, const std::function<void(size_t)>& work) {
  static std::mutex taken;
  const std::unique_lock lock(taken, std::try_to_lock);
  if (count < 2 || !lock) {
    for (size_t i = 0; i < count; ++i) work(i);
    return;
  }
  static Team team;
  team.Do(count, work);
}
