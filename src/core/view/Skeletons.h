#pragma once

#include <memory>
#include <span>
#include <string>
#include <string_view>
#include <vector>

#include "engine/skeleton/BoneFollowers.h"
#include "engine/skeleton/Skeleton.h"

class Atlas;

ENUMERATION(eAttachmentType, Region, Mesh)

// These helpers work a skeleton by the names of its clips, skins, slots and bones. An unknown name changes nothing.
namespace Extension {

const SkeletonClip* GetAnim(const Skeleton* anim, std::string_view clip);
inline bool IsValidClip(const Skeleton* anim, std::string_view clip) { return GetAnim(anim, clip); }
float GetLength(const Skeleton* anim, std::string_view clip);
TrackEntry* Play(Skeleton* anim, std::string_view clip, int trackIndex = 0, bool loop = false);
// `PlayRand` starts the clip at a random time, which it returns. Track 0 is cleared first, whichever track is meant.
float PlayRand(Skeleton* anim, std::string_view clip, int trackIndex = 0, bool loop = true);
inline void Stop(Skeleton* anim, int trackIndex = 0) { anim->Tracks.Clear(trackIndex); }
// `PlayOnce` empties the track after the clip has played.
void PlayOnce(Skeleton* anim, std::string_view clip, int trackIndex = 0, float mixDuration = 0, float delay = 0);
float GetEventTime(const Skeleton* anim, std::string_view animName, std::string_view eventName);
inline void LogEvents(std::string_view, const Skeleton*) {}

bool HasSkin(const Skeleton* skeleton, std::string_view skinName);
void SetSkin(Skeleton* anim, std::string_view skinName);
// `SetMixSkin` lays the named skins over `mix`, later ones on top, and has the skeleton wear the result.
void SetMixSkin(Skeleton* anim, const std::shared_ptr<SkeletonSkin>& mix, std::span<const std::string> skinNames);
// This overload mixes into a fresh skin, named after the first of the skins.
void SetMixSkin(Skeleton* anim, std::span<const std::string> skinNames);
void SetSkinToSetupPose(Skeleton* skeleton);
int GetSlotIndex(const SkeletonData* data, std::string_view slotName);
bool SetSlot(Skeleton* skeleton, std::string_view slotName, std::string_view attachmentName);
void Copy(Skeleton* anim, const Skeleton& source);  // `anim` takes over what `source` wears and shows.

// These change the picture that a slot shows, on this skeleton only. Without an atlas the picture comes from the
// skeleton's own; with an empty or unknown sprite name the slot looks empty.
void ChangeAttachmentUV(Skeleton* anim, std::string_view slotName, const Atlas* scData, std::string_view spriteName,
                        bool create = false);
void ChangeAttachment(Skeleton* anim, std::string_view slotName, std::string_view spriteName, Vec3 pos);
void ChangeAttachmentScale(Skeleton* anim, std::string_view slotName, Vec2 scale);
void ChangeAttachmentPos(Skeleton* anim, std::string_view slotName, Vec3 pos);
Vec3 GetAttackmentPos(const Skeleton* anim, std::string_view slotName);  // The position counts from the slot's bone.
// `NewAttachment` throws if the attachment can't be made.
SkeletonSkin::Attachment NewAttachment(const Atlas& scData, eAttachmentType type, std::string_view name);
void SetUVs(std::span<float, 8> corners, float u, float v, float u2, float v2, int degrees);

// These give objects on bones, or null for a skeleton without `BoneFollowers`.
Object* SpawnRoot(Skeleton* anim);
Object* SpawnBone(Skeleton* anim, std::string_view bonePath, Object* root,
                  BoneFollowers::Mode mode = BoneFollowers::Mode::Follow);
void RemoveUtilityBone(Skeleton* anim);

// `AddSeparator` splits the skeleton at a slot, and draws each part at its own sorting order.
void AddSeparator(Skeleton* anim, std::string_view separatorSlot, std::span<const int> sortingOrders);

}  // namespace Extension
