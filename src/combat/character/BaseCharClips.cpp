/*
 * Chooses the animation clips a character uses, plays them on numbered tracks and reacts to the
 * events they raise. The weapon or shield in hand gives an AnimCategory, the category gives the
 * AnimInfo rows, and UpdateAnimClip turns these into AnimClipDic, which the play methods read.
 * Events come back through OnEvent, which plays a sound or calls a handler from EventDic.
 */
#include "combat/character/BaseChar.h"
#include "core/util/Documents.h"
#include "core/view/Skeletons.h"
#include "data/rigs/AnimInfo.h"
#include "data/weapons/WeaponInfo.h"
#include "presentation/sound/SoundManager.h"

namespace {

constexpr std::string_view SoundEvent = "snd:";

// No weapon is treated as None and so ends up, like the other types without a case, at Gun_2H.
eAnimCategory CategoryOf(const WeaponInfo* weapon) {
  switch (weapon ? weapon->WeaponHandType : eWeaponHandType::None) {
    case eWeaponHandType::Gun_1H:
      return eAnimCategory::Gun_1HP;
    case eWeaponHandType::Gun_UH:
      return eAnimCategory::Gun_UH;
    case eWeaponHandType::Gun_RL:
      return eAnimCategory::Gun_RL;
    case eWeaponHandType::Knife:
      return eAnimCategory::Knife_2M;
    case eWeaponHandType::Heli:
      return eAnimCategory::Heli;
    default:
      return eAnimCategory::Gun_2H;
  }
}

bool Contains(std::string_view text, std::string_view part) { return text.find(part) != std::string_view::npos; }

}  // namespace

// ---- Playing

std::string_view BaseChar::GetAnimClip(eAnimClipType clipType) const {
  return HasAnimClip(clipType) ? std::string_view(AnimClipDic[clipType]->Name) : std::string_view();
}

float BaseChar::GetClipLength(eAnimClipType clipType) const {
  return HasAnimClip(clipType) ? AnimClipDic[clipType]->Duration : 0;
}

void BaseChar::Play(eAnimClipType clipType, int track, bool loop, float mixDuration) {
  // A clip that is already current on the track runs on, so callers may ask for it again and
  // again; PlayForce starts it anew.
  if (HasAnimClip(clipType) && !Anim->Tracks.IsCurrent(track, *AnimClipDic[clipType]))
    PlayForce(clipType, track, loop, mixDuration);
}

void BaseChar::PlayForce(eAnimClipType clipType, int track, bool loop, float mixDuration) {
  if (HasAnimClip(clipType)) PlayForce(GetAnimClip(clipType), track, loop, mixDuration);
}

void BaseChar::PlayOnce(eAnimClipType clipType, int track, float mixDuration, float delay) {
  if (HasAnimClip(clipType)) PlayOnce(GetAnimClip(clipType), track, mixDuration, delay);
}

void BaseChar::StopTrack(int track, float mixDuration) {
  if (Anim) Stop(track, mixDuration);
}

void BaseChar::UpdateAnimBase() {
  Play(eAnimClipType::Aim, AnimTrackAim(), true);
  Play(GetClip_Idle(), AnimTrackBase(), true);
}

// ---- Which clip serves what

void BaseChar::UpdateAnimClip() {
  if (!lsChangedAnimCategory()) return;
  AnimClipDic.clear();
  // Looking up row->Clip makes an empty entry, which is then filled through the reference. The
  // first row that yields a clip wins, and later rows of the same type are passed over.
  for (const AnimInfo* const row : GetAnimDatas())
    if (const SkeletonClip*& clip = AnimClipDic[row->Clip]; !clip)
      clip = Extension::GetAnim(Anim, Util::PathCombine({row->Path(), row->Value()}));
  UpdateAnimBase();
}

std::vector<const AnimInfo*> BaseChar::GetAnimDatas() const {
  std::vector<eAnimCategory> categories;
  if (CharCommonData) categories = CharCommonData->AnimCategories;
  // AnimCategory is added only where the common data lacks it, so that it is not asked for twice.
  if (std::ranges::find(categories, AnimCategory) == categories.end()) categories.push_back(AnimCategory);
  return ANIM_INFO::Get(categories);
}

bool BaseChar::UpdateAnimCategory() {
  // A shield outranks the weapon: it forces Gun_1H whatever the main weapon is.
  const bool holdsShield = IsEquiped(eItemType::Shield, CurWeaponSlot());
  return SetAnimCategory(holdsShield ? eAnimCategory::Gun_1H : CategoryOf(MainWeaponData()));
}

// The answer is true only if the category really changed.
bool BaseChar::SetAnimCategory(eAnimCategory category) { return std::exchange(AnimCategory, category) != category; }

void BaseChar::CheckAnimClip(const SharedItem& preItem, const SharedItem& newItem) {
  const SharedItem& changed = newItem ? newItem : preItem;
  // Swapping one item for another matters for weapons, while gaining or losing one matters for
  // shields.
  if (changed && changed->Type() == (preItem && newItem ? eItemType::Weapon : eItemType::Shield)) UpdateAnimClip();
}

// ---- Events

void BaseChar::LoadEvent() {
  EventDic["shoot"] = EventDic["slash"] = [this] { FireBullet(); };
  IgnoreEvents.clear();
}

void BaseChar::OnEvent(const TrackEntry&, std::string_view event) {
  if (IsLive() && !event.empty()) OnEvent(event);
}

bool BaseChar::OnEvent(std::string_view name) {
  // True means that nobody took the event. Ignored parts are tested first, so they silence sounds
  // too; "snd:step" plays "step".
  if (std::ranges::any_of(IgnoreEvents, [name](const std::string& part) { return Contains(name, part); })) return false;
  if (Contains(name, SoundEvent)) {
    SoundManager::Inst().PlaySound(name.substr(SoundEvent.size()), Trans());
    return false;
  }
  const auto handler = EventDic.find(name);
  if (handler == EventDic.end()) return true;
  handler->second();
  return false;
}
