#pragma once

#include "engine/draw/SortingGroup.h"
#include "presentation/effects/FloatingText.h"

// `TM_TextEffect` is the floating text of fights: damage, heals, experience, stamps.
class TM_TextEffect : public FloatingText {
 public:
  float TextRatio = 1;  // Every text size that is asked for is multiplied by this.
  Ref<SortingGroup> SG;
  FIELDS_AFTER(FloatingText, TextRatio)

  // `Create` gives null if the pool has no such effect.
  static TM_TextEffect* Create(Vec3 pos, Vec3 ownerPos, std::string_view text, float textSize, Color textColor,
                               eStyle style) {
    return Create(pos, ownerPos, {}, text, textSize, textColor, style);
  }
  static TM_TextEffect* Create(Vec3 pos, Vec3 ownerPos, Vec3 dir, std::string_view text, float textSize,
                               Color textColor, eStyle style);
  void Set(Vec3 ownerPos, Vec3 dir, std::string_view text, float textSize, Color textColor, eStyle style);

  void SetColor(Color color) override { Label->Tint = color; }
  Color GetColor() const override { return Label->Tint; }
  float RandTime() const override;
  void SetSortingLayer(int layer) override;
  void SetSortingOrder(int order) override;

 protected:
  void OnAwake() override;
  float FallingSide() const override { return 1; }
};
