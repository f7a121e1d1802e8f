#pragma once

#include <optional>
#include <string>
#include <vector>

#include "engine/motion/Tween.h"
#include "hud/dialogs/BaseDialog.h"

class BaseChar;
class Label;
class UiImage;

// `None` is a plain sign of speech.
ENUMERATION(eChatDialogType, None, Text, Image)

// One thing that a bubble shows.
struct ChatDialogData {
  using List = std::vector<ChatDialogData>;

  eChatDialogType Type = eChatDialogType::None;
  std::string Value;  // This is the text, or the name of the sprite.
  float Scale = 1;
  ::Color Color;

  static ChatDialogData Create(eChatDialogType type, std::string_view value, float scale = 1,
                               std::optional<::Color> color = {});
  static ChatDialogData CreateNone() { return {}; }
  static ChatDialogData CreateText(std::string_view text) { return Create(eChatDialogType::Text, text); }
  static ChatDialogData CreateImage(std::string_view sprite, float scale = 1, std::optional<::Color> color = {}) {
    return Create(eChatDialogType::Image, sprite, scale, color);
  }
  static List CreateTextList(const std::vector<std::string>& texts);
};

// A speech bubble shows its entries one after the other, on game time. A character has one bubble at most: the old one
// shrinks away before the new one comes.
class ChatDialog : public BaseDialog {
 public:
  inline static std::vector<LifeRef<ChatDialog>> List;

  Ref<UiImage> Bg;
  Ref<Label> ContentsText;
  Ref<UiImage> ContentsImage;
  FIELDS(Bg, ContentsText, ContentsImage)
  float FullScale = 1;  // The bubble grows to this.

  static void Play(BaseChar& speaker, ChatDialogData data, Vec3 offset = {});
  static void Play(BaseChar& speaker, ChatDialogData::List datas, Vec3 offset = {});
  static ChatDialog* Create(Object& owner, ChatDialogData::List datas, Vec3 offset = {});

  void Play(ChatDialogData::List datas);
  void Show(Vec2 size, float toScale = 1);
  void Close(float delay = 0, std::function<void()> callback = {});
  void OnNext();
  void CloseForce();

  // These tell on which side of a line, a fifth of the view beyond its middle, the owner stands.
  bool IsLeft() const;
  bool IsTop() const;

  void Init() override;
  void OnUpdate() override;
  void RemovePooly() override;

 private:
  void Build(const ChatDialogData& data);
  void ShowImage(std::string_view sprite, float scale, Color color, float bubbleScale);
  Vec2 ShareFromViewCenter() const;

  bool isBuild_ = false;  // The next entry is shown late in this frame.
  ChatDialogData::List datas_;
  float duration_ = 3;
  Tween tween_;
};
