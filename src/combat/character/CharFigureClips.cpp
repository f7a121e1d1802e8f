/*
 * Plays clips by type instead of by name, and handles the events that clips send. When the
 * category changes, `UpdateAnimClip` refills `AnimClipDic` and starts the base clips; the play
 * methods look their clips up there, so they do nothing until it has run. An event goes through
 * the ignore list, then the sounds, then the handlers in `EventDic`.
 */
#include "combat/character/CharFigure.h"
#include "core/util/Documents.h"
#include "core/view/Skeletons.h"
#include "data/rigs/AnimInfo.h"
#include "presentation/sound/SoundManager.h"

namespace {

constexpr std::string_view SoundEvent = "snd:";

bool Contains(std::string_view text, std::string_view part) { return text.find(part) != std::string_view::npos; }

}  // namespace

// ---- Playing

std::string_view CharFigure::GetAnimClip(eAnimClipType clipType) const {
  return HasAnimClip(clipType) ? std::string_view(AnimClipDic[clipType]->Name) : std::string_view();
}

float CharFigure::GetClipLength(eAnimClipType clipType) const {
  return HasAnimClip(clipType) ? AnimClipDic[clipType]->Duration : 0;
}

void CharFigure::Play(eAnimClipType clipType, int track, bool loop, float mixDuration) {
  // A clip that is already current on the track is left alone, so repeated calls don't start it
  // over. `PlayForce` skips this check.
  if (HasAnimClip(clipType) && !Anim->Tracks.IsCurrent(track, *AnimClipDic[clipType]))
    PlayForce(clipType, track, loop, mixDuration);
}

void CharFigure::PlayForce(eAnimClipType clipType, int track, bool loop, float mixDuration) {
  if (HasAnimClip(clipType)) PlayForce(GetAnimClip(clipType), track, loop, mixDuration);
}

void CharFigure::PlayOnce(eAnimClipType clipType, int track, float mixDuration, float delay) {
  if (HasAnimClip(clipType)) PlayOnce(GetAnimClip(clipType), track, mixDuration, delay);
}

void CharFigure::StopTrack(int track, float mixDuration) {
  if (Anim) Stop(track, mixDuration);
}

void CharFigure::UpdateAnimBase() {
  Play(eAnimClipType::Aim, AnimTrackAim(), true);
  Play(GetClip_Idle(), AnimTrackBase(), true);
}

// ---- Which clip serves what

void CharFigure::UpdateAnimClip() {
  if (!lsChangedAnimCategory()) return;
  AnimClipDic.clear();
  // The first row that yields a clip wins for its type. A later row of the same type counts only
  // if the earlier ones found nothing in the skeleton.
  for (const AnimInfo* const row : GetAnimDatas())
    if (const SkeletonClip*& clip = AnimClipDic[row->Clip]; !clip)
      clip = Extension::GetAnim(Anim, Util::PathCombine({row->Path(), row->Value()}));
  UpdateAnimBase();
}

std::vector<const AnimInfo*> CharFigure::GetAnimDatas() const {
  std::vector<eAnimCategory> categories;
  if (CharCommonData) categories = CharCommonData->AnimCategories;
  // The current category is added once at most: a list of A and B stays as it is while B is
  // current, and grows to A, B, C when C is.
  if (std::ranges::find(categories, AnimCategory) == categories.end()) categories.push_back(AnimCategory);
  return ANIM_INFO::Get(categories);
}

// `std::exchange` stores the new category and returns the former one, so the comparison tells
// whether anything changed.
bool CharFigure::SetAnimCategory(eAnimCategory category) { return std::exchange(AnimCategory, category) != category; }

// ---- Events

void CharFigure::OnEvent(const TrackEntry&, std::string_view event) {
  if (IsLive() && !event.empty()) OnEvent(event);
}

bool CharFigure::OnEvent(std::string_view name) {
  // Ignored events answer false like handled ones, so an override that asks this method first
  // won't act on them either.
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
