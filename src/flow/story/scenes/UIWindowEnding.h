#pragma once

#include <functional>

#include "flow/story/scenes/UIWindowScene.h"

class EndingBG;
class Label;

// This window shows the flight over the cable that ends the first map. The bombing run drives it; only a replay plays
// by itself.
class UIWindowEnding : public UIWindowScene {
 public:
  static constexpr const char* DialogueID = "SP1010-01";

  Ref<UiRect> DialougeRect;
  Ref<Label> Contents;
  Ref<UiImage> Next;
  FIELDS_AFTER(UIWindow, DialougeRect, Contents, Next)

  void OnShow() override;
  void Close() override;
  void UpdateBg();
  void ShowSinglePlay(std::function<void()> endCallback);

 private:
  Routine Play_();

  Ref<EndingBG> MyBG;
  std::function<void()> SinglePlayEndCallback;
};
