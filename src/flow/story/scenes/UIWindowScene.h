#pragma once

#include <vector>

#include "engine/motion/Tween.h"
#include "presentation/camera/CameraEffector.h"
#include "presentation/windows/UIWindow.h"

class UiImage;

// A `UIWindowScene` shows the pictures of a scene of the story. They are large, so it is destroyed when it closes, and
// each showing begins with a window as its template has it.
class UIWindowScene : public UIWindow {
 public:
  // This is a running shake of one picture.
  struct Data {
    eCameraEffectType Type = eCameraEffectType::None;
    float Duration = 0;  // real seconds left
    float Amount = 0;    // The picture moves at most this many interface units.
    Ref<UiRect> Rect;
    Vec2 OriginalPos;
  };
  std::vector<Data> DataList;

  // A locked scene keeps the back key also from the windows that wait behind it during a replay.
  static bool BlocksEsc() { return playing_ && playing_->IsLockEsc && playing_->IsShow(); }

  void OnShow() override;
  void OnClose() override;

  void Play(UiRect* rect, eCameraEffectType type, float amount, float duration) { Add(rect, type, amount, duration); }
  void Add(UiRect* rect, eCameraEffectType type, float amount, float duration);
  void ForceDone();

  // A picture that fills the screen is 20:9, and what matters in it 16:9. By this much it is shrunk on a screen that is
  // too narrow for that, and enlarged on one that is wider than the picture.
  static float PictureScale();

 protected:
  void OnFrame() override;
  static Tween FadeIn(UiImage* picture, float duration = 1);
  void Explode(UiImage* picture, float amount, float duration);  // It fades in, shaking, with a bang.

 private:
  static void UpdateShake(Data& data);

  inline static Ref<UIWindowScene> playing_;
};
