#pragma once

#include <functional>
#include <string>

#include "engine/ui/Label.h"

// A `TextTypewriter` types a text letter by letter on real time. Coloured letters keep their colour.
class TextTypewriter : public Component {
 public:
  float Speed = 1;  // letters a second
  Ref<Label> Txt;   // The label is the object's own, unless the template names another.
  std::string Data;
  size_t Index = 0;  // The next letter stands at this place in `Data`.
  double NextTyping = 0, DelayTyping = 0;
  std::function<void()> CallEndTyping;
  FIELDS(Speed, Txt)

  float TypingAmount() const { return typingAmount_; }  // from 0 to 1
  bool IsTyping() const { return typingAmount_ < 1; }

  void Init(std::function<void()> callEnd) { CallEndTyping = std::move(callEnd); }
  void Play(std::string_view data, float delay = 0);
  void ForceDone();
  void ResetText();
  void ColorConvert();  // Every coloured letter gets a tag of its own.

 protected:
  void OnWake() override;
  void OnFrame() override;

 private:
  void TypeNext();

  float typingAmount_ = 1;
};
