/*
 * Joins the scene to a `ParticleSystem`: the component itself serves as the settings, and its host
 * gives the pose. The four calls at the top reach each system that `GetAllBelow` finds, while
 * enabling and drawing concern this one alone.
 */
#include "engine/draw/Particles.h"

#include "engine/draw/Sprite.h"
#include "engine/scene/ComponentClass.h"
#include "engine/scene/Time.h"

COMPONENT(Particles);

void Particles::Play() {
  for (Particles* const p : Host().GetAllBelow<Particles>()) p->system_.Restart();
}

void Particles::Stop() {
  for (Particles* const p : Host().GetAllBelow<Particles>()) p->system_.Emits = false;
}

void Particles::Clear() {
  for (Particles* const p : Host().GetAllBelow<Particles>()) p->system_.Clear();
}

void Particles::Advance(float seconds) {
  for (Particles* const p : Host().GetAllBelow<Particles>()) p->system_.Advance(*p, p->Host().World(), seconds);
}

void Particles::OnEnable() {
  Drawable::OnEnable();
  // Particles from before the object was last disabled would otherwise show again.
  system_.Clear();
  if (PlaysAtOnce) system_.Restart();
}

void Particles::BeforeDraw() { system_.Advance(*this, Host().World(), RealTime ? Time::RealDelta() : Time::Delta()); }

void Particles::Draw(Painter& painter, const Affine& world) {
  system_.Draw(*this, painter, world, 1 / PointsPerUnit, Tint, Effect);
}
