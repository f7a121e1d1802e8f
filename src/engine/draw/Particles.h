#pragma once

#include "engine/draw/Drawable.h"
#include "engine/draw/ParticleSystem.h"

// Particles in the world. They start anew each time their object appears, where it then is when drawn.
class Particles : public Drawable, public ParticleSettings {
 public:
  bool PlaysAtOnce = true;
  template <class Self, class Visitor>
  static void VisitFields(Self& self, Visitor&& visit) {
    Drawable::VisitFields(self, visit);
    ParticleSettings::VisitFields(self, visit);
    visit("PlaysAtOnce", self.PlaysAtOnce);
  }

  // With all systems below.
  void Play();
  void Stop();  // those that fly live on
  void Clear();
  void Advance(float seconds);  // weather that begins long before it is seen

  bool Playing() const { return system_.Emits || system_.Count(); }
  size_t Count() const { return system_.Count(); }

  void OnEnable() override;
  void BeforeDraw() override;
  void Draw(Painter& painter, const Affine& world) override;
  Rect Bounds() const override { return system_.Bounds(*this, Host().World()); }

 private:
  ParticleSystem system_;
};
