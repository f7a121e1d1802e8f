#pragma once

#include <coroutine>
#include <cstdint>
#include <exception>
#include <functional>
#include <utility>

class Component;
class RoutineHandle;

// A routine is work that takes several frames, written as one function:
//
//   Routine Door::Open() {
//     Play("open");
//     co_await Seconds(0.5f);
//     Blocker->Enabled(false);
//   }
//   ...
//   StartRoutine(Open());
//
// A routine belongs to the component that starts it. The start runs to the first wait inside the call. Deactivating
// or destroying the object ends it for good; one that does so to itself still runs to its next wait. Arguments are
// copied into the routine, so it takes texts and records by value.
class [[nodiscard]] Routine {
 public:
  struct promise_type;
  using Frame = std::coroutine_handle<promise_type>;

  Routine(Routine&& other) noexcept : frame_(std::exchange(other.frame_, {})) {}
  Routine& operator=(Routine&& other) noexcept {
    std::swap(frame_, other.frame_);
    return *this;
  }
  ~Routine() {
    if (frame_) frame_.destroy();
  }

  // Waiting for another routine runs it as part of this one.
  auto operator co_await() && noexcept;

 private:
  friend class Routines;
  explicit Routine(Frame frame) : frame_(frame) {}

  Frame frame_;
};

// A `Wait` says which wait a routine rests in, and until when.
struct Wait {
  enum class Kind : uint8_t { Frames, Seconds, RealSeconds, EndOfFrame, Step, Until, Routine };

  Kind For;
  double Amount = 0;
  std::function<bool()> Condition{};
  uint64_t Other = 0;

  bool await_ready() const noexcept { return false; }
  bool await_suspend(Routine::Frame frame);
  void await_resume() const noexcept {}
};

// Every wait, even of 0 seconds, lasts at least until the next frame.
inline Wait Seconds(double time) { return {Wait::Kind::Seconds, time}; }
inline Wait RealSeconds(double time) { return {Wait::Kind::RealSeconds, time}; }
inline Wait NextFrame() { return {Wait::Kind::Frames, 1}; }
inline Wait Frames(int count) { return {Wait::Kind::Frames, static_cast<double>(count)}; }
inline Wait EndOfFrame() { return {Wait::Kind::EndOfFrame}; }  // This wait ends after everything is drawn.
inline Wait PhysicsStep() { return {Wait::Kind::Step}; }
inline Wait Until(std::function<bool()> condition) {  // The condition is tested once a frame.
  return {Wait::Kind::Until, 0, std::move(condition)};
}

// A `RoutineHandle` lets a running routine be stopped or waited for. A stopped routine reads as ended at once, even
// from inside itself.
class RoutineHandle {
 public:
  bool Running() const;
  void Stop() const;
  Wait operator co_await() const { return {Wait::Kind::Routine, 0, {}, id_}; }

  RoutineHandle() = default;

 private:
  friend class Component;
  explicit RoutineHandle(uint64_t id) : id_(id) {}
  uint64_t id_ = 0;
};

// `Routines` keeps all waiting routines. The frame loop calls the three phases; within a phase, routines go on in the
// order in which they started.
class Routines {
 public:
  static void ResumeFrame();
  static void ResumeStep();
  static void ResumeEndOfFrame();

 private:
  friend class Component;
  friend class RoutineHandle;
  friend struct Wait;

  struct Scheduler;
  static Scheduler& Get();
};

struct Routine::promise_type {
  uint64_t Id = 0;  // This is the id of the started routine that this routine is a part of.
  Frame Waiting;    // This is the routine that waits for this one.
  std::exception_ptr Thrown;

  Routine get_return_object() { return Routine(Frame::from_promise(*this)); }
  std::suspend_always initial_suspend() noexcept { return {}; }
  void return_void() noexcept {}
  void unhandled_exception() noexcept { Thrown = std::current_exception(); }

  struct Ended {
    bool await_ready() const noexcept { return false; }
    std::coroutine_handle<> await_suspend(Frame frame) const noexcept;
    void await_resume() const noexcept {}
  };
  Ended final_suspend() noexcept { return {}; }
};

inline auto Routine::operator co_await() && noexcept {
  struct Inner {
    Frame Frame_;
    bool await_ready() const noexcept { return !Frame_ || Frame_.done(); }
    std::coroutine_handle<> await_suspend(Frame outer) const noexcept {
      Frame_.promise().Id = outer.promise().Id;
      Frame_.promise().Waiting = outer;
      return Frame_;
    }
    void await_resume() const {
      if (Frame_ && Frame_.promise().Thrown) std::rethrow_exception(Frame_.promise().Thrown);
    }
  };
  return Inner{frame_};
}
