#pragma once

#include <string_view>
#include <utility>
#include <vector>

// What all hooks have in common, so that a test can name those that nobody answers.
class AnyHook {
 public:
  AnyHook(const AnyHook&) = delete;

  std::string_view Name() const { return name_; }
  int Answers() const { return answers_; }  // how many were given; only the first counts
  static const std::vector<const AnyHook*>& All();

 protected:
  explicit AnyHook(std::string_view name);
  bool TakeAnswer();  // false, with an error logged, for a second one

 private:
  std::string_view name_;
  int answers_ = 0;
};

template <class Signature>
class Hook;

// A question that an early folder asks of a later one, which it may not include. The later one answers before the
// program starts:
//
//   inline Hook<bool()> IsNight{"IsNight"};
//   const auto isNight = Hooks::IsNight = [] { return USER::Data().GameTime.IsNight(); };
//
// Until then a hook does nothing and gives the default of its result, unless it was declared with something better.
template <class Result, class... Args>
class Hook<Result(Args...)> : public AnyHook {
 public:
  using Answer = Result (*)(Args...);

  explicit Hook(std::string_view name, Answer meanwhile = Nothing) : AnyHook(name), Call(meanwhile) {}

  Answer operator=(Answer answer) {
    if (TakeAnswer()) Call = answer;
    return Call;
  }
  Result operator()(Args... args) const { return Call(std::forward<Args>(args)...); }

  Answer Call;  // only tests put another in its place

 private:
  static Result Nothing(Args...) { return Result(); }
};
