#pragma once

#include <optional>
#include <vector>

#include "engine/ui/UiRect.h"
#include "hud/dialogs/Overhead.h"

// A banner tells something over the field or a window: a line of speech, a notice, a warning, the name of a skill. It
// comes on the first of its rows where it covers no words, no keys and nobody who matters, and then stays there unless
// a key or a word comes to the same place. If no row has room, or it has none, it stands where its template puts it.
class Banner final : public Component, Overhead::Guest {
 public:
  std::vector<float> Rows;  // Each lies so far above the lower edge of the screen, or below the upper one if negative.
  Ref<UiRect> Face;         // This is what one sees of it, if that isn't its own rectangle.
  Vec2 ComesFrom;           // It slides in from so far away.
  bool IsSpeech = false;    // Other banners give way to what somebody says.
  FIELDS(Rows, Face, ComesFrom, IsSpeech)

  void Look();  // Call it when the banner has something new to say, for which it may change its row.

 private:
  void OnEnable() override;
  void OnDisable() override { Leave(); }
  void OnLateFrame() override { Overhead::Update(); }
  Overhead::eRank Rank() const override { return IsSpeech ? Overhead::eRank::SpeechBanner : Overhead::eRank::Banner; }
  void TakePlace() override;

  Rect Home() const;  // Its template and its owner have it here.
  Rect OnRow(Rect home) const;
  void Choose(const Rect& home);

  std::optional<Vec2> home_;
  std::optional<float> row_;
  float along_ = 0;  // It has given way so far along its row.
  Vec2 aside_;       // It is still so far from its place.
  bool looks_ = true;
};
