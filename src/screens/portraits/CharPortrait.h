/*
 * Turns a character class into a figure for a picture by emptying its hooks for updates, damage,
 * AI, collision, targets and shadow. A derived portrait sets up its character and then calls Pose,
 * which seats the skeleton on the stage and starts an idle clip.
 */
#pragma once

#include "combat/character/BaseChar.h"
#include "core/view/Skeletons.h"
#include "screens/portraits/PortraitStage.h"

// The portrait of a character is a whole character that never touches the world.
template <class Char, class Kind>
class CharPortrait : public Portrait<Char, Kind> {
 public:
  std::string GetCharID() const override { return this->CharID(); }

  using Char::PlayOnce;
  // The clip goes on the aim track, while Pose keeps the idle on the base track. The result is the
  // clip's length, or 0 without a skeleton.
  float PlayOnce(std::string_view clip) override {
    if (!this->Anim) return 0;
    Extension::PlayOnce(this->Anim, clip, this->AnimTrackAim());
    return this->GetClipLength(clip);
  }

  void OnUpdate() override {}
  void OnCameraIn() override {}
  void OnChangedHP() override {}
  void OnDie(BaseObject*, eHitType, bool, float) override {}
  void ReloadAI(bool) override {}
  void LoadAimAxis(float) override {}
  void LoadCollider() override {}
  void LoadDialog() override {}
  void LoadPathfinder() override {}
  void LoadShadow() override {}
  void SetBlockPoint(float) override {}
  void SetTarget(BaseObject*) override {}
  void UpdateAnimBase() override {}
  void UpdateLightPoint() override {}
  void UpdateStat(bool, bool) override {}
  void OnDamage(Projectile*, int, eHitType) override {}
  bool OnDamage(BaseObject*, Projectile*, int, eHitType, bool) override { return false; }

 protected:
  // Call this when the character has been set up.
  void Pose(eAnimClipType idle) {
    // The stage is told even when there is no skeleton, so that it forgets the figure it held
    // before.
    this->Stage().Seat(this->Anim);
    if (!this->Anim) return;
    this->StopAll(0.f);
    Extension::PlayRand(this->Anim, this->GetAnimClip(idle), this->AnimTrackBase());
  }
};
