#pragma once

#include <functional>
#include <map>
#include <memory>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "combat/character/CharTypes.h"
#include "core/object/AnimObject.h"
#include "core/util/EnumMap.h"
#include "data/enums/Slots.h"
#include "save/combat/CharCommonData.h"

class Shadow;
struct AnimInfo;
struct CharSlotInfo;
struct FlipSlotInfo;
struct SkeletonInfo;

// `CharFigure` is what one sees of a character: a skeleton with points on it, the clips that this plays, the pictures
// in its slots, and tints.
class CharFigure : public AnimObject {
 public:
  using Callback = std::function<void()>;

  std::optional<::CharCommonData> CharCommonData;  // The subclass fills this in `InitChar`.
  Ref<Shadow> MyShadow;

  virtual std::string CharID() const { return CharCommonData ? CharCommonData->ID : ""; }
  std::string DefaultSkin() const override { return CharCommonData ? CharCommonData->Skin : ""; }
  std::string DefaultSkinHead() const override { return CharCommonData ? CharCommonData->SkinHead : ""; }
  virtual eGenderType Gender() const { return CharCommonData ? CharCommonData->Gender : eGenderType::Male; }
  std::string GetGenderResource(bool upper) const;

  // ---- The skeleton and the points on it: CharFigure.cpp

  Ref<Object> Node_Head, Node_BodyT, Node_BodyB;  // The hit boxes hang under these.
  Ref<Object> Aim, AimAxis;                       // Arms and gun point from `AimAxis` to wherever the code puts `Aim`.
  EnumMap<eCharPointType::Float, Ref<Object>> PointDic;
  std::shared_ptr<SkeletonSkin> MySkin;

  using AnimObject::LoadAnim;
  virtual void InitAnim();
  virtual void LoadAnim();
  virtual bool LoadAnim(const SkeletonInfo& data);
  virtual void SetupAnim(Object* root, const SkeletonInfo& data);
  virtual Object* SpawnBone(Skeleton* anim, std::string_view bonePath, Object* root);
  virtual void LoadAimAxis(float height);
  virtual std::string_view AnimLayer() const { return {}; }
  virtual bool HasAnimLayer() const { return !AnimLayer().empty(); }
  void SetFlip(bool flip) override;  // With true it faces right.
  Vec3 Facing() const { return {IsFlip() ? 1.f : -1.f, 0}; }

  // Where the rig lacks a point, the character's own object stands in, unless `useBody` is off.
  Object* GetPoint(eCharPointType type, bool useBody = true) const;
  Vec3 GetPointPos(eCharPointType type) const { return GetPoint(type)->Position(); }

  // These show a bare skeleton that belongs to no row, for tools that look at content.
  void SetByTool(std::shared_ptr<const SkeletonData> data);
  void LoadToolAnim(std::shared_ptr<const SkeletonData> data);
  void LoadTool() {}

  // ---- Clips and their events: CharFigureClips.cpp

  eAnimCategory AnimCategory = eAnimCategory::None;
  EnumMap<eAnimClipType::Action_10, const SkeletonClip*> AnimClipDic;
  std::map<std::string, Callback, std::less<>> EventDic;
  std::vector<std::string> IgnoreEvents;  // An event whose name contains one of these is passed over.

  // A clip on a higher track covers those on lower ones.
  virtual int AnimTrackBase() const { return 0; }  // Idle, run and death play here.
  virtual int AnimTrackAim() const { return 1; }
  virtual int AnimTrackPlay1() const { return 2; }  // Attacks, reloads and blocks play here.
  virtual int AnimTrackPlay2() const { return 3; }  // Flinching, rolls and the use of items play here.
  virtual int AnimTrackPlay3() const { return 4; }  // Stuns and a broken shield play here.
  virtual int AnimTrackPlay4() const { return 5; }

  // A clip type that the character has no clip for plays nothing and has the length 0.
  using AnimObject::GetClipLength, AnimObject::Play, AnimObject::PlayForce, AnimObject::PlayOnce;
  void Play(eAnimClipType clipType, int track = 0, bool loop = false, float mixDuration = 0.2f);
  void PlayForce(eAnimClipType clipType, int track = 0, bool loop = false, float mixDuration = 0.2f);
  void PlayOnce(eAnimClipType clipType, int track = 0, float mixDuration = 0.1f, float delay = 0);
  std::string_view GetAnimClip(eAnimClipType clipType) const;
  bool HasAnimClip(eAnimClipType clipType) const { return Anim && AnimClipDic[clipType]; }
  float GetClipLength(eAnimClipType clipType) const;
  virtual eAnimClipType GetClip_Idle() const { return eAnimClipType::Idle; }
  virtual eAnimClipType GetClip_Run() const { return eAnimClipType::Run; }
  virtual eAnimClipType GetClip_Die() const { return eAnimClipType::Die_01; }

  void UpdateAnimClip();
  virtual void UpdateAnimBase();
  virtual std::vector<const AnimInfo*> GetAnimDatas() const;
  // These three set the category, and answer whether it has changed.
  virtual bool lsChangedAnimCategory() { return UpdateAnimCategory(); }
  virtual bool UpdateAnimCategory() = 0;
  virtual bool SetAnimCategory(eAnimCategory category);

  void OnEvent(const TrackEntry& entry, std::string_view event) override;
  virtual bool OnEvent(std::string_view name);  // The answer is true when nobody has handled the event yet.

  // ---- Slots and the pictures in them: CharFigureSlots.cpp

  EnumMap<eSlotType::GL_Finger, const CharSlotInfo*> AnimSlotDic;
  std::vector<const FlipSlotInfo*> FlipSlotDatas;

  // A slot type that the character has no row for is ignored by all of these.
  void LoadAnimSlot();
  void UpdateAnimSlot();
  void UpdateFlipSlot();
  const CharSlotInfo* GetSlotData(eSlotType type) const { return AnimSlotDic[type]; }
  std::string GetSlotName(eSlotType type) const;
  std::string GetSlotAttachment(eSlotType type) const;
  virtual void EnableSlot(eSlotType type, bool enabled);
  virtual void SetSlot(eSlotType type, std::string_view attachment);
  // Without a collection the sprite is one of the skeleton's own; without a sprite the slot is hidden.
  virtual void SetAnimSprite(eSlotType type, std::string_view sprite, std::string_view collection = {});
  void ResetAnimSprite(eSlotType type) { SetAnimSprite(type, {}); }

  // ---- Tints and fading: CharFigureColor.cpp

  // A `CharColor` is a tint that lasts for a while, with the routine that will end it.
  struct CharColor {
    Color c;
    RoutineHandle Routine;

    static CharColor Create(Color c, RoutineHandle routine) { return {c, routine}; }
    void Stop() const { Routine.Stop(); }
  };

  Color BaseColor;
  std::map<int, CharColor> ColorDic;  // The tints of all layers are multiplied with the base colour.
  std::map<std::string, CharColor, std::less<>> ColorSlotDic;

  using AnimObject::Alpha, AnimObject::SetSlotColor;
  void Alpha(float alpha) override;
  void Fade(float from, float to, float duration, Callback callback = {});
  virtual void SetColor(Color c);
  void SetColor(Color c, int layer, float duration);
  virtual void SetSlotColor(std::string_view slotName, Color c);
  void SetSlotColor(Color c, std::string_view slotName, float duration);
  void SetBaseColor(Color c, bool force = false);
  void UpdateCharColor();
  void ResetCharColor();

 protected:
  void StopTrack(int track, float mixDuration = 0.1f);
  void MixSkins(const std::string& head, const std::string& body);

 private:
  void AddGunPoints(Object* root, const SkeletonInfo& data);
  void AddPartPoints();

  Routine SetColor_(int layer, float duration);
  Routine SetSlotColor_(std::string slotName, float duration);
};
