#pragma once

#include <string_view>
#include <utility>
#include <vector>

// `AnyHook` is the base of all hooks, and lists them so that a test can name those that nobody answers.
class AnyHook {
 public:
  AnyHook(const AnyHook&) = delete;

  std::string_view Name() const { return name_; }
  int Answers() const { return answers_; }  // Of several answers, only the first counts.
  static const std::vector<const AnyHook*>& All();

 protected:
  explicit AnyHook(std::string_view name);
  bool TakeAnswer();  // A second answer logs an error and gives false.

 private:
  std::string_view name_;
  int answers_ = 0;
};

template <class Signature>
class Hook;

// A hook is a question that an early folder asks of a later folder, which it may not include. The later folder answers
// before the program starts:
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

  Answer Call;  // Only tests replace the answer.

 private:
  static Result Nothing(Args...) { return Result(); }
};
