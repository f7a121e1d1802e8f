/*
 * Shows what a character says as a bubble with text or an image, one piece after another. Play
 * first closes the speaker's present bubble, then creates a new one and hands it the pieces. They
 * wait in datas_ until OnUpdate builds the first; Show lets it grow, Close shrinks it after its
 * time, and OnNext goes on to the next. List holds the bubbles in use, and tween_ is the one
 * animation that drives a bubble, so it is stopped before another starts.
 */
#include "hud/dialogs/ChatDialog.h"

#include "combat/character/BaseChar.h"
#include "core/object/SceneObjects.h"
#include "core/view/Cameras.h"
#include "data/texts/SpriteInfo.h"
#include "engine/ui/Label.h"
#include "engine/ui/UiImage.h"
#include "presentation/camera/CameraUtil.h"

COMPONENT(ChatDialog);

namespace {

constexpr float GrowTime = 0.2f, ShrinkTime = 0.1f;
constexpr float TextDuration = 1.75f, ImageDuration = 3;
constexpr float TextMargin = 25, TextHeight = 40;
constexpr float WidestText = 240, TextPadding = 14;  // A longer line is broken, or it would cover half the fight.
constexpr Vec2 ImageBubble{90, 85};
constexpr Vec2 Beside{0.5f, 0.4f};  // The bubble's corner stands this far from the middle of a speaker of scale 1.
constexpr float SideLine = 0.2f;

}  // namespace

ChatDialogData ChatDialogData::Create(eChatDialogType type, std::string_view value, float scale,
                                      std::optional<::Color> color) {
  return {type, std::string(value), scale, color.value_or(::Color())};
}

ChatDialogData::List ChatDialogData::CreateTextList(const std::vector<std::string>& texts) {
  List datas;
  for (const std::string& text : texts) datas.push_back(CreateText(text));
  return datas;
}

void ChatDialog::Play(BaseChar& speaker, ChatDialogData data, Vec3 offset) {
  Play(speaker, ChatDialogData::List{std::move(data)}, offset);
}

void ChatDialog::Play(BaseChar& speaker, ChatDialogData::List datas, Vec3 offset) {
  // The creation is packed into a callback because it may have to wait until the old bubble has
  // shrunk.
  const auto create = Bind(&speaker, [datas = std::move(datas), offset](BaseChar& who) {
    Create(who.Trans(), datas, who.LocalCenter + offset);
  });
  const auto old = std::ranges::find_if(List, [&](ChatDialog* b) { return b && b->Owner == &speaker.Trans(); });
  if (old == List.end()) return create();
  (*old)->Close(0, [bubble = old->Get(), create] {
    // The old bubble leaves List before the new one enters, so a speaker has just one entry.
    bubble->RemovePooly();
    create();
  });
}

ChatDialog* ChatDialog::Create(Object& owner, ChatDialogData::List datas, Vec3 offset) {
  ChatDialog* const bubble = Spawn<ChatDialog>();
  if (!bubble) return nullptr;
  bubble->MyRect()->Pivot({0, 0});
  // The distance grows with the speaker: at scale 2 the corner stands 1 by 0.8 away from the
  // middle.
  bubble->SetDialog(&owner, offset + Beside * owner.LocalScale());
  bubble->Host().LocalScale(0);  // It has nothing to show before it is built.
  bubble->Play(std::move(datas));
  List.emplace_back(bubble);
  return bubble;
}

void ChatDialog::Init() {
  BaseDialog::Init();
  Util::SetActive(ContentsText, false);
  Util::SetActive(ContentsImage, false);
}

// This only queues the pieces; OnUpdate builds them. An empty list builds nothing.
void ChatDialog::Play(ChatDialogData::List datas) {
  UpdatePos();
  datas_ = std::move(datas);
  isBuild_ = !datas_.empty();
}

// Who leaves the map takes his words along.
void ChatDialog::OnUpdate() {
  if (!Owner) return CloseForce();
  BaseDialog::OnUpdate();
  // The flag is used up here, so one piece is built per request. Play raises it only for a list
  // with content, so front is valid below.
  if (!std::exchange(isBuild_, false)) return;
  const ChatDialogData data = std::move(datas_.front());
  datas_.erase(datas_.begin());
  Build(data);
}

void ChatDialog::Build(const ChatDialogData& data) {
  const bool isText = data.Type == eChatDialogType::Text;
  Bg->PixelsPerUnitMultiplier = isText ? 2 : 1;
  duration_ = isText ? TextDuration : ImageDuration;
  Util::SetActive(ContentsText, isText);
  Util::SetActive(ContentsImage, !isText);
  if (isText) {
    ContentsText->Text = data.Value;
    // A text 300 wide is held to 240, and the margin makes the bubble 265.
    const float width = std::min(ContentsText->PreferredWidth(), WidestText) + TextMargin;
    // The width has to be set before the height is asked for, since the line breaks depend on it.
    MyRect()->Size({width, TextHeight});
    // A text 60 high gives 74 with its padding; a single low line keeps the minimum of 40.
    Show({width, std::max(TextHeight, ContentsText->PreferredHeight() + TextPadding)});
  } else if (data.Type == eChatDialogType::Image) {
    ShowImage(data.Value, data.Scale, data.Color, 0.8f);
  } else {
    // Other types show a plain speech sign instead of the given value.
    ShowImage("UI_Icon_W_Speech", 0.4f, {0, 0, 0}, 0.7f);
  }
}

void ChatDialog::ShowImage(std::string_view sprite, float scale, Color color, float bubbleScale) {
  SPRITE_INFO::SetSprite(ContentsImage, sprite);
  ContentsImage->Area().Size(ContentsImage->NativeSize() * scale);
  ContentsImage->Tint = color;
  Show(ImageBubble, bubbleScale);
}

void ChatDialog::Show(Vec2 size, float toScale) {
  MyRect()->Size(size);
  FullScale = toScale;
  tween_.Stop();
  tween_ = Tween::Scale(&Host(), {}, Vec3(1, 1, 1) * toScale, GrowTime).OnEnd([this] {
    // The time on display counts from the end of the growth.
    Close(duration_, [this] { OnNext(); });
  });
}

void ChatDialog::Close(float delay, std::function<void()> callback) {
  isBuild_ = false;
  tween_.Stop();
  // Shrinking starts from the present scale, so a bubble that is closed while growing doesn't jump
  // to full size.
  tween_ = Tween::Scale(&Host(), Host().LocalScale(), {}, ShrinkTime).Delay(delay).OnEnd(std::move(callback));
}

// Handing the rest back to Play raises isBuild_ again, so the next OnUpdate builds the next piece.
void ChatDialog::OnNext() {
  if (datas_.empty())
    Close(duration_, [this] { RemovePooly(); });
  else
    Play(std::move(datas_));
}

// Removes the bubble at once, without shrinking. The tween is stopped first, as its callback would
// act on a bubble already back in the pool.
void ChatDialog::CloseForce() {
  isBuild_ = false;
  tween_.Stop();
  RemovePooly();
}

void ChatDialog::RemovePooly() {
  // Entries whose bubble is gone are cleared out along the way.
  std::erase_if(List, [this](ChatDialog* bubble) { return !bubble || bubble == this; });
  BaseDialog::RemovePooly();
}

// Gives the speaker's distance from the middle of the view as a share of its size: 5 units to the
// right in a view 20 wide is 0.25. Without an owner or a width it is zero.
Vec2 ChatDialog::ShareFromViewCenter() const {
  const Rect view = CameraUtil::MainRect();
  if (!Owner || view.width <= 0) return {};
  const Vec2 away = Vec2(Owner->Position() + Offset) - view.Center();
  return {away.x / view.width, away.y / view.height};
}

// The border lies right of the middle: a speaker at 0.1 still counts as left, one at 0.25 doesn't.
bool ChatDialog::IsLeft() const { return ShareFromViewCenter().x < SideLine; }
bool ChatDialog::IsTop() const { return ShareFromViewCenter().y > SideLine; }
