/*
 * Gives the story windows their shared picture effects: scaling to the screen, fading in, and
 * shaking. Explode adds a shake to DataList, and OnFrame moves each listed picture on real time
 * until its duration is used up.
 */
#include "flow/story/scenes/UIWindowScene.h"

#include "core/math/Chance.h"
#include "core/view/Cameras.h"
#include "core/view/Tweens.h"
#include "engine/scene/Time.h"
#include "engine/ui/UiImage.h"
#include "presentation/sound/SoundManager.h"

void UIWindowScene::OnShow() {
  playing_ = this;
  UIWindow::OnShow();
}

void UIWindowScene::OnClose() {
  UIWindow::OnClose();
  // Nothing may use the window after this, so each showing needs a newly found one.
  Host().Destroy();
}

float UIWindowScene::PictureScale() {
  constexpr float needed = 16 / 9.f, drawn = 20 / 9.f;
  constexpr float largest = 1.08f;  // An even wider screen would cut off too much above and below.
  int width = 0, height = 0;
  Util::GetScreenPixel(width, height);
  const float aspect = height > 0 ? static_cast<float>(width) / static_cast<float>(height) : needed;
  // A 4:3 screen gives 1.333 / 1.778 = 0.75, and 21:9 gives 2.333 / 2.222 = 1.05. Between 16:9 and
  // 20:9 the clamp holds the scale at 1.
  return aspect < needed ? aspect / needed : std::clamp(aspect / drawn, 1.f, largest);
}

Tween UIWindowScene::FadeIn(UiImage* picture, float duration) {
  return Util::PlayTweenAlpha(picture, 0, 1, duration, 0, true);
}

void UIWindowScene::Explode(UiImage* picture, float amount, float duration) {
  FadeIn(picture);
  Play(UiRect::Of(picture->Host()), eCameraEffectType::Shake, amount, duration);
  SoundManager::Inst().PlaySound("S_WP_ALL_EXPLO");
}

void UIWindowScene::Add(UiRect* rect, eCameraEffectType type, float amount, float duration) {
  DataList.push_back({type, duration, amount, rect, rect->AnchoredPosition()});
}

void UIWindowScene::ForceDone() {
  for (const Data& data : std::exchange(DataList, {})) data.Rect->AnchoredPosition(data.OriginalPos);
}

void UIWindowScene::OnFrame() {
  std::erase_if(DataList, [](const Data& data) { return data.Type == eCameraEffectType::None; });
  for (Data& data : DataList) UpdateShake(data);
}

void UIWindowScene::UpdateShake(Data& data) {
  if (data.Duration <= 0) {
    // OnFrame is still looping over the list, so the entry is only marked here and erased on the
    // next frame.
    data.Type = eCameraEffectType::None;
    data.Duration = 0;
    return data.Rect->AnchoredPosition(data.OriginalPos);
  }
  data.Rect->AnchoredPosition(data.OriginalPos + Vec2(Util::RandBallPos()) * data.Amount);
  data.Duration -= Time::RealDelta();
}
