#pragma once

#include "presentation/effects/FloatingText.h"

// A `TextEffect` is a plain floating number in the font of the player's language. It never travels in a direction.
class TextEffect : public FloatingText {
 public:
  Color PropBlock;  // This colour tints the label.

  // `Create` gives null if the pool has no such effect.
  static TextEffect* Create(Vec3 pos, Vec3 ownerPos, std::string_view text, int textSize, Color textColor,
                            eStyle style);
  void Set(Vec3 ownerPos, std::string_view text, int textSize, Color textColor, eStyle style);

  void SetColor(Color color) override;
  Color GetColor() const override { return PropBlock; }
  float RandTime() const override;
  void SetSortingLayer(int layer) override;
  void SetSortingOrder(int order) override;

 protected:
  float FallingSide() const override { return 0.3f; }
};
