#pragma once

#include <functional>
#include <string>
#include <string_view>
#include <vector>

#include "data/enums/Story.h"
#include "flow/story/Captions.h"
#include "presentation/windows/UIWindow.h"

class PlacePicture;
class IChar;
class Label;
class ScrollView;
class UIChar;
class UIItemDialogueMenu;
class UiImage;
struct DialogueInfo;

// Shows one row of a conversation at a time: who speaks, what he says, and then a tap to the next row or a choice.
// Conversations are opened through `MissionManager::ShowDialogue`, which also gives what a row brings.
class UIWindowDialogue : public UIWindow {
 public:
  Ref<UiImage> Main;  // darkens the world
  Ref<UiRect> Bg;
  Ref<UIChar> CharImg, CharImgBack, CharImgFront;  // the last two only when the whole squad speaks
  Ref<Label> CharName, Contents;
  Ref<UiImage> Next;
  Ref<ScrollView> MenuRect;
  Ref<UiRect> MenuNode, Page;
  Ref<UiImage> Spoken, Written;  // what the words stand on: a panel, or a letter's paper
  Ref<PlacePicture> Place;       // where they talk
  FIELDS_AFTER(UIWindow, Main, Bg, CharImg, CharImgBack, CharImgFront, CharName, Contents, Next, MenuRect, MenuNode,
               Page, Spoken, Written, Place)
  OPERATIONS_AFTER(UIWindow, OnNext)

  LifeRef<IChar> Owner;  // who speaks in the world, if any
  std::string NPCID;
  const DialogueInfo* Data = nullptr;
  Captions Pages;
  std::vector<LifeRef<UIItemDialogueMenu>> MenuItems;
  std::function<void(bool isEnd)> EndCallback;  // runs once, when the window closes
  bool Bottom = false;                          // it lies below a picture, which it doesn't darken
  bool IsSimple = false;                        // a replay, in which nothing is given or chosen

  bool IsEnd() const;

  using UIWindow::Show;
  void Show(IChar* owner, std::string_view npcID, const DialogueInfo* data, bool bottom,
            std::function<void(bool isEnd)> endCallback);
  void ShowSimple(std::string_view dialogueID, bool bottom);
  void Close() override;

  void UpdateChar();
  void UpdateContents();
  void UpdateMenu();
  void ShowMenu();
  void PlayContents();
  void StopTyping();
  void DisableRT();

  void OnNext();
  void OnFunction(eFunction function);
  void OnDialogue(std::string_view dialogueID);

 private:
  void OnFrame() override;
  bool IsLetter() const;
  void UpdatePage();
  std::string SpeakerName() const;
  void Act(bool isTalking);
  void ShowPlace();

  size_t lit_ = 0;                  // which of the choices the keyboard would take
  std::vector<std::string> heard_;  // the lines of this talk
};
