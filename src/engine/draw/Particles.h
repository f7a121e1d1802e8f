#pragma once

#include "engine/draw/Drawable.h"
#include "engine/draw/ParticleSystem.h"

// `Particles` shows a particle system in the world. The system starts anew each time its object appears, at the place
// where the object is first drawn.
class Particles : public Drawable, public ParticleSettings {
 public:
  bool PlaysAtOnce = true;
  template <class Self, class Visitor>
  static void VisitFields(Self& self, Visitor&& visit) {
    Drawable::VisitFields(self, visit);
    ParticleSettings::VisitFields(self, visit);
    visit("PlaysAtOnce", self.PlaysAtOnce);
  }

  // These calls also reach all systems below this object.
  void Play();
  void Stop();  // Particles that are already flying live on.
  void Clear();
  void Advance(float seconds);  // Skipping ahead lets weather look as if it began long ago.

  bool Playing() const { return system_.Emits || system_.Count(); }
  size_t Count() const { return system_.Count(); }

  void OnEnable() override;
  void BeforeDraw() override;
  void Draw(Painter& painter, const Affine& world) override;
  Rect Bounds() const override { return system_.Bounds(*this, Host().World()); }

 private:
  ParticleSystem system_;
};
