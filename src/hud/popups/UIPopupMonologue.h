#pragma once

#include <deque>
#include <optional>
#include <string>
#include <vector>

#include "engine/motion/Tween.h"
#include "engine/scene/ComponentClass.h"
#include "presentation/windows/BaseUI.h"

class Label;
class UIChar;
class UiGroup;
class UiImage;

// The strip at the top on which somebody says a line, letter by letter. Lines wait for their turn, and go on while the
// game is paused.
class UIPopupMonologue : public BaseUI {
 public:
  using Texts = std::vector<std::string>;

  struct Data {
    std::string CharID, Text;
    float Duration = 0;
    bool Warning = false;  // The warning banner shows with the line.
  };

  Ref<UIChar> Char;
  Ref<UiImage> Bg;
  Ref<Label> Contents;
  Ref<UiGroup> Group;
  FIELDS(Char, Bg, Contents, Group)
  std::deque<Data> Datas;  // These lines wait.
  std::optional<Data> CurData;

  static UIPopupMonologue* Inst() { return inst_; }  // It is null while nobody speaks.
  // `args` are filled into each text.
  static void Show(std::string_view charID, const Texts& texts, float duration = 3.75f, bool warning = false,
                   const Texts& args = {});
  static void Show(std::string_view charID, std::string_view text, float duration = 6, bool warning = false,
                   const Texts& args = {});

  bool Confirm(std::string_view charID, std::string_view text) const;  // It is false for the line that is shown.

 private:
  void Play(Data data);
  void Type();
  void SetLine(int lines);
  void OnNext();
  void PlayNext();
  void OnPlace() override;
  void OnLateFrame() override;

  inline static LifeRef<UIPopupMonologue> inst_;
  double endTime_ = 0;
  bool isUpdate_ = false;
  Tween typing_;
};
