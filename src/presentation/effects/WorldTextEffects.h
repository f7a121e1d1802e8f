#pragma once

#include "engine/draw/SortingGroup.h"
#include "engine/text/WorldText.h"
#include "presentation/effects/BaseEffect.h"

// A text of its own in the world, for a moment.
class WorldTextEffect : public BaseEffect {
 public:
  Color Block;  // what colours its label

  void SetPropertyColor(Color c);

 protected:
  void Write(std::string_view text, int fontSize, Color color);
  Routine Fade();

 private:
  WorldText& Label() const { return *Get<WorldText>(); }
};

// Rises a little and fades.
class TextDelayEffect : public WorldTextEffect {
 public:
  Ref<SortingGroup> SG;

  // Null when the pool has none.
  static TextDelayEffect* Create(Object* parent, Vec3 pos, std::string_view text, int fontSize, Color color,
                                 int sortingOrder);
  void SetInfo(std::string_view text, int fontSize, Color color);  // and plays

  Routine UpdateEffect_() override;
  void SetSortingLayer(int layer) override;
  void SetSortingOrder(int order) override;

 protected:
  void OnAwake() override;
};

// Pops in, stays and fades. Its owner plays it.
class TextStampEffect : public WorldTextEffect {
 public:
  float ScaleFrom = 1.5f, ScaleTo = 1;

  void SetInfo(std::string_view text, int fontSize, Color color, float scaleFrom, float scaleTo);
  Routine UpdateEffect_() override;
};
