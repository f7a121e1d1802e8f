#pragma once

#include <functional>
#include <string>
#include <string_view>

#include "flow/story/Captions.h"
#include "flow/story/scenes/UIWindowScene.h"

class Button;
class Label;
class UiGroup;

// The opening tells in five panels what happened to Farfall, and how the Patience arrived. It plays before the first
// world, and again from the timeline.
class UIWindowOpening : public UIWindowScene {
 public:
  Ref<UiGroup> Step_1, Step_2, Step_3, Step_4, Step_5;
  Ref<UiImage> Step_1_1, Step_1_2, Step_1_3, Step_2_1, Step_2_2, Step_2_3, Step_3_1, Step_4_1, Step_4_2, Step_4_3,
      Step_5_1;
  Ref<Button> Touch;
  Ref<UiRect> DialougeRect;
  Ref<Label> Contents;
  Ref<UiImage> Next;
  Ref<UiRect> TouchMark;  // It shows while a picture without a caption waits for a touch.
  FIELDS_AFTER(UIWindow, Step_1, Step_1_1, Step_1_2, Step_1_3, Step_2, Step_2_1, Step_2_2, Step_2_3, Step_3, Step_3_1,
               Step_4, Step_4_1, Step_4_2, Step_4_3, Step_5, Step_5_1, Touch, DialougeRect, Contents, Next, TouchMark)
  OPERATIONS_AFTER(UIWindow, OnTouch, OnDialogueNext)

  bool DisableEsc = false;  // While this is set, the window refuses to close.
  std::function<void()> Callback;
  bool IsNextStep = false;  // The caption has been read to its end.
  Tween TempTween;          // This fades in the picture that the caption belongs to.
  Captions Pages;
  std::function<void()> DialogueCallback;

  static void ShowOpening(bool disableEsc, std::function<void()> callback);
  using UIWindow::Show;
  void Show() override;
  void Close() override;

  void OnTouch();
  void OnDialogueNext();

 private:
  void ResetUI();
  static void CreateRT();

  Routine Play_();
  Routine Step_1_();
  Routine Step_2_();
  Routine Step_3_();
  Routine Step_4_();
  Routine Step_5_();
  Routine WaitStep_(UiImage* picture, std::string textKey);
  static Routine WaitDialogue_(std::string dialogueID);
  Routine WaitTouch_();

  void PlayDialogue(std::string_view textKey, std::function<void()> callback);
  void PlayContents();
  void StopTyping();
};
