#pragma once

#include <string>
#include <string_view>

#include "core/object/BaseObject.h"
#include "engine/draw/SortingGroup.h"
#include "engine/skeleton/Skeleton.h"

class Template;

// An `AnimObject` is a world object drawn by a skeleton, which is loaded anew at each spawn. Its "layers" are the
// skeleton's tracks.
class AnimObject : public BaseObject {
 public:
  Ref<Skeleton> Anim;
  FIELDS_AFTER(BaseObject, SG)

  float AnimSpeed() const { return animSpeed_; }
  bool IsFlip() const { return Anim && Anim->ScaleX() < 0; }  // A flipped object faces right.
  int SortingOrder() const { return SG ? SG->SortingOrder : 0; }

  void Init() override;
  void Remove() override;
  void SetPos(Vec3 pos) override;
  void SetFlip(bool flip) override;
  void SetSortingLayer(int layer) override;
  void SetSortingOrder(int order) override;
  virtual void UpdateSorting();  // The object is sorted by its position on the ground.

  virtual float Alpha() const { return Anim->Tint.a; }
  virtual void Alpha(float alpha) { Anim->Tint.a = alpha; }

  virtual void SetSpeed(float speed, int layer = 0);
  virtual void PlayForce(std::string_view clip, int layer = 0, bool loop = false, float mixDuration = 0.2f);
  virtual void PlayOnce(std::string_view clip, int layer = 0, float mixDuration = 0.1f, float delay = 0);
  virtual void Stop(int layer, float mixDuration = 0.1f);
  virtual void StopAll(float mixDuration = 0.1f);
  virtual void SetSkin(std::string_view skinName);

  // A clip that is already playing isn't restarted.
  void Play(std::string_view clip, int layer = 0, bool loop = false, float mixDuration = 0.2f);
  bool IsPlaying(std::string_view clip, int layer = 0) const;
  void PauseAnim(bool pause);
  float GetClipLength(std::string_view clip) const;

  static void PlayForce(Skeleton* anim, std::string_view clip, int layer = 0, bool loop = false,
                        float mixDuration = 0.2f);
  static void PlayOnce(Skeleton* anim, std::string_view clip, int layer = 0, float mixDuration = 0.1f, float delay = 0);
  static void Stop(Skeleton* anim, int layer, float mixDuration = 0.1f) { anim->Tracks.SetEmpty(layer, mixDuration); }
  static void StopAll(Skeleton* anim, float mixDuration = 0.1f) { anim->Tracks.SetEmpty(mixDuration); }

  static void SetSlotColor(Skeleton* skeleton, std::string_view slotName, Color c);
  bool IsShowSlot(std::string_view slotName) const;

 protected:
  Ref<SortingGroup> SG;  // The group is the object's own, unless the template names another.

  virtual std::string DefaultSkin() const { return "default"; }
  virtual std::string DefaultSkinHead() const { return ""; }

  virtual bool LoadAnim(std::string_view animName, std::string_view scName, Vec3 pos, float scale, Vec3 rot);
  virtual bool LoadAnim(const Template* animPrefab, Vec3 pos, float scale, Vec3 rot);
  virtual void OnEvent(const TrackEntry& /*entry*/, std::string_view /*event*/) {}

 private:
  bool Take(Skeleton* anim);

  float animSpeed_ = 1;
};
