#pragma once

#include "engine/base/Curve.h"
#include "engine/text/WorldText.h"
#include "presentation/effects/BaseEffect.h"

// A `FloatingText` is a text that leaves its owner in one of several ways and fades. The curves say how far it has come
// over its time.
class FloatingText : public BaseEffect {
 public:
  enum class eStyle { None, FallingDown, UpDown, Up, Stamp, MoveDir };

  Ref<WorldText> Label;
  Curve FallingDownCurve, UpDownCurve, UpCurve, MoveDirCurve;
  Vec3 OwnerPos;  // The owner stands here.
  Vec3 Dir;
  eStyle Style = eStyle::None;
  bool IgnoreTimescale = false;
  FIELDS_AFTER(BaseEffect, Label, FallingDownCurve, UpDownCurve, UpCurve, MoveDirCurve)

  virtual void SetColor(Color color) = 0;
  virtual Color GetColor() const = 0;
  virtual float RandTime() const = 0;

  float DeltaTime() const override;
  Routine UpdateEffect_() override;

 protected:
  void Start(Vec3 ownerPos, Vec3 dir, std::string_view text, float textSize, Color textColor, eStyle style);

  virtual float FallingSide() const = 0;  // A falling text lands this far beside its owner.

 private:
  Wait For(float seconds) const { return IgnoreTimescale ? RealSeconds(seconds) : Seconds(seconds); }
  std::function<Vec3(float)> Path() const;
  Routine Fade(float seconds);
};
