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

// Skeletons by the names of their clips, skins, slots and bones. A name that one lacks changes nothing.
namespace Extension {

const SkeletonClip* GetAnim(const Skeleton* anim, std::string_view clip);
inline bool IsValidClip(const Skeleton* anim, std::string_view clip) { return GetAnim(anim, clip); }
float GetLength(const Skeleton* anim, std::string_view clip);
TrackEntry* Play(Skeleton* anim, std::string_view clip, int trackIndex = 0, bool loop = false);
// From a moment drawn by chance, which it returns. Track 0 is cleared first, whichever track is meant.
float PlayRand(Skeleton* anim, std::string_view clip, int trackIndex = 0, bool loop = true);
inline void Stop(Skeleton* anim, int trackIndex = 0) { anim->Tracks.Clear(trackIndex); }
// Then lets go of the track.
void PlayOnce(Skeleton* anim, std::string_view clip, int trackIndex = 0, float mixDuration = 0, float delay = 0);
float GetEventTime(const Skeleton* anim, std::string_view animName, std::string_view eventName);
inline void LogEvents(std::string_view, const Skeleton*) {}

bool HasSkin(const Skeleton* skeleton, std::string_view skinName);
void SetSkin(Skeleton* anim, std::string_view skinName);
// Lays the skins over what `mix` has, later ones on top, and wears it.
void SetMixSkin(Skeleton* anim, const std::shared_ptr<SkeletonSkin>& mix, std::span<const std::string> skinNames);
// The same with a fresh skin, named after the first of them.
void SetMixSkin(Skeleton* anim, std::span<const std::string> skinNames);
void SetSkinToSetupPose(Skeleton* skeleton);
int GetSlotIndex(const SkeletonData* data, std::string_view slotName);
bool SetSlot(Skeleton* skeleton, std::string_view slotName, std::string_view attachmentName);
void Copy(Skeleton* anim, const Skeleton& source);  // what the other one wears and shows

// Other pictures for what a slot shows, on this skeleton only. Without a collection they come from its own; without a
// name, or with an unknown one, the slot looks empty.
void ChangeAttachmentUV(Skeleton* anim, std::string_view slotName, const Atlas* scData, std::string_view spriteName,
                        bool create = false);
void ChangeAttachment(Skeleton* anim, std::string_view slotName, std::string_view spriteName, Vec3 pos);
void ChangeAttachmentScale(Skeleton* anim, std::string_view slotName, Vec2 scale);
void ChangeAttachmentPos(Skeleton* anim, std::string_view slotName, Vec3 pos);
Vec3 GetAttackmentPos(const Skeleton* anim, std::string_view slotName);  // from its bone
// Throws for what can't be made.
SkeletonSkin::Attachment NewAttachment(const Atlas& scData, eAttachmentType type, std::string_view name);
void SetUVs(std::span<float, 8> corners, float u, float v, float u2, float v2, int degrees);

// Objects on bones; null for a skeleton without followers.
Object* SpawnRoot(Skeleton* anim);
Object* SpawnBone(Skeleton* anim, std::string_view bonePath, Object* root,
                  BoneFollowers::Mode mode = BoneFollowers::Mode::Follow);
void RemoveUtilityBone(Skeleton* anim);

// Draws what begins at a slot apart from the rest, each at its own place in the order.
void AddSeparator(Skeleton* anim, std::string_view separatorSlot, std::span<const int> sortingOrders);

}  // namespace Extension
