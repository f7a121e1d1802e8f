/*
 * Runs a round of fishing as a chain of routines. Play picks the fish and its times and starts
 * Play_, which casts, waits and opens the bite. Enough taps, or the end of the bite, lead to
 * OnResult, which replaces that routine with Result_; this plays the ending, hands out a catch and
 * leaves through OnExit. Stop is the cleanup that all these steps share, and EndTime tells whether
 * taps and the timer count.
 */
#include "hud/control/UIItemControlFishing.h"

#include "combat/registry/CharManager.h"
#include "combat/rules/Inventory.h"
#include "core/object/SceneObjects.h"
#include "core/text/STRING.h"
#include "data/items/ItemInfo.h"
#include "data/places/FishInfo.h"
#include "data/places/FishingPointInfo.h"
#include "engine/base/Random.h"
#include "engine/ui/UiImage.h"
#include "flow/world/GameTimeManager.h"
#include "hud/control/UIWindowControl.h"
#include "presentation/sound/SoundManager.h"
#include "presentation/windows/NOTICE.h"
#include "save/combat/PlayData.h"
#include "units/squad/TeamChar.h"
#include "world/pickups/FishItem.h"

COMPONENT(UIItemControlFishing);

namespace {

constexpr int PoseTrack = 2, ActionTrack = 3;
constexpr float SwishAfter = 1.2f, SplashAfter = 1.65f;  // These are the two sounds of the cast.
constexpr float ResultSoundAfter = 0.4f, FishShowsAfter = 0.2f;
constexpr float CatchNoticeAfter = 0.5f, CatchNoticeTime = 3.5f;
constexpr int CatchNoticeLayer = 1;

void GiveCatch(const FishInfo& fish) {
  // The bonus comes on top of the one fish: a bonus of 2 gives 3, and the notice then adds "x3" to
  // the name.
  const int count = PlayData::SquadInst().FishingBonus + 1;
  const std::string name = ITEM_INFO::GetName(fish.FishItemID());
  NOTICE::Show(STRING::Get("TXT_FISHING_SUCCESS"));
  NOTICE::Show(count == 1 ? name : Format("{0} x{1}", name, count), CatchNoticeAfter, CatchNoticeLayer,
               CatchNoticeTime);
  GameUtil::AddItem(fish.FishItemID(), count, 0, 0);
}

}  // namespace

bool UIItemControlFishing::Play(std::string_view fishingPointID) {
  // This has to run while `angler_` is still the one of the last round, whose fishing flag would
  // otherwise stay set.
  Stop();
  FPData = FISHING_POINT_INFO::Get(fishingPointID);
  Data = FPData ? FISH_INFO::Get(FISHING_POINT_INFO::RandSpawnFishID(FPData)) : nullptr;
  angler_ = CharManager::LeaderInst();
  if (!Data || !angler_) return false;
  WaitingTime = Random::Range(Data->WaitingTimeMin, Data->WaitingTimeMax);
  BiteTime = Random::Range(Data->BiteTimeMin, Data->BiteTimeMax);
  // The window manager runs the routines, so that hiding the window doesn't end them.
  routine_ = UIWindowManager::Inst().StartRoutine(Play_());
  return true;
}

bool UIItemControlFishing::IsLineOut() const { return angler_ && angler_->IsFishing; }

float UIItemControlFishing::RemainTime() const { return EndTime - GameTimeManager::time; }

void UIItemControlFishing::ResetUI() {
  Util::SetActive(std::array{BtnFishing, BtnClick, RectGage_Timer, RectGage_Click}, false);
  GageTimer->FillAmount = 1;
  GageClick->FillAmount = 0;
  EndTime = 0;
  ClickCount = 0;
}

Routine UIItemControlFishing::Play_() {
  Util::SetActive(BtnFishing, true);
  angler_->IsFishing = true;
  angler_->SetFlip(FPData->FishingDirection > 0);
  PlayLoop(eAnimClipType::Fishing_StandBy);
  // Each sound waits in a routine of its own, so both delays count from the start of the cast and
  // don't hold up the clip.
  PlaySound("S_CHAR_FISHING_START", SwishAfter);
  PlaySound("S_CHAR_FISHING_START_1", SplashAfter);
  co_await PlayOnce_Wait(eAnimClipType::Fishing_Start);

  PlayLoopSound("S_CHAR_FISHING_ING", WaitingTime, 1);
  co_await Seconds(WaitingTime);

  NOTICE::Show(STRING::Get("TXT_FISHING_CLICK"));
  PlayLoop(eAnimClipType::Fishing_Bite);
  PlayLoopSound("S_CHAR_FISHING_BITTING", BiteTime, 0.5f);
  Util::SetActive(BtnFishing, false);
  Util::SetActive(std::array{BtnClick, RectGage_Timer, RectGage_Click}, true);
  // From here on taps count and the timer gauge runs down: with a bite of 4 seconds, 1 second left
  // shows as 0.25.
  EndTime = GameTimeManager::time + BiteTime;
  co_await Seconds(BiteTime);
  // This is reached only if no tap has won, since a win stops this routine. It has to stay the
  // last step, because OnResult stops the routine that calls it.
  OnResult(false);
}

void UIItemControlFishing::OnFrame() {
  if (EndTime > 0 && RemainTime() > 0) GageTimer->FillAmount = RemainTime() / BiteTime;
}

void UIItemControlFishing::OnClick() {
  if (EndTime == 0) return;
  const int needed = Data->PushButtonCount();
  if (ClickCount < needed) {
    // With 5 taps needed, the third fills the gauge to 0.6.
    GageClick->FillAmount = static_cast<float>(++ClickCount) / static_cast<float>(needed);
    PlaySound("S_CHAR_FISHING_PUSH");
  }
  // A fish that needs no taps is caught by the first one, and the division above is skipped.
  if (ClickCount >= needed) OnResult(true);
}

void UIItemControlFishing::OnResult(bool success) {
  // This also clears the fishing flag and EndTime, so during the ending IsLineOut is false and
  // further taps do nothing.
  Stop();
  routine_ = UIWindowManager::Inst().StartRoutine(Result_(success));
}

Routine UIItemControlFishing::Result_(bool success) {
  co_await PlayOnce_Wait(eAnimClipType::Fishing_Bite_Action);
  if (success) {
    PlaySound("S_CHAR_FISHING_SUCCESS", ResultSoundAfter);
    co_await Land_();
    GiveCatch(*Data);
  } else {
    PlaySound("S_CHAR_FISHING_FAIL", ResultSoundAfter);
    co_await PlayOnce_Wait(eAnimClipType::Fishing_Fail);
    NOTICE::Show(STRING::Get("TXT_FISHING_FAIL"));
  }
  OnExit();
}

Routine UIItemControlFishing::Land_() {
  if (!angler_) co_return;
  angler_->PlayOnce(eAnimClipType::Fishing_Success, ActionTrack);
  const float length = angler_->GetClipLength(eAnimClipType::Fishing_Success);
  co_await Seconds(FishShowsAfter);
  // The angler may have gone during the wait, so it is checked again. The clip's length was read
  // before the wait for the same reason.
  if (angler_) Item = FishItem::Craete(*Data, angler_->GetPoint(eCharPointType::Float));
  // The rest of the clip is waited out, so that the catch is handed out after it: of 2 seconds,
  // 1.8 are left.
  co_await Seconds(length - FishShowsAfter);
}

void UIItemControlFishing::Stop() {
  routine_.Stop();
  if (angler_) angler_->IsFishing = false;
  if (Item) Item->Remove();
  Util::Destroy(loopSound_.Get());
  ResetUI();
}

void UIItemControlFishing::OnExit() {
  Stop();
  // Stop comes before this, since it needs `angler_` to clear the flag. Only leaving forgets the
  // angler and ends both animation tracks, so that Result_ can still play its clips after a Stop.
  if (TeamChar* const angler = std::exchange(angler_, nullptr)) {
    angler->Stop(PoseTrack);
    angler->Stop(ActionTrack);
  }
  if (UIWindowControl* const window = UIWindowControl::This()) window->EndFishing();
}

Routine UIItemControlFishing::PlayOnce_Wait(eAnimClipType clip) {
  if (!angler_) co_return;
  angler_->PlayOnce(clip, ActionTrack);
  co_await Seconds(angler_->GetClipLength(clip));
}

void UIItemControlFishing::PlayLoop(eAnimClipType clip) {
  if (angler_) angler_->Play(clip, PoseTrack, true);
}

void UIItemControlFishing::PlayLoopSound(std::string_view clip, float duration, float volume) {
  // To the sound manager a time of 0 means for ever.
  if (angler_ && duration > 0)
    loopSound_ = SoundManager::Inst().PlayLoopSound(clip, angler_->Trans().Position(), duration, volume);
}

void UIItemControlFishing::PlaySound(std::string_view clip, float delay) {
  // The name is copied, because the caller's view may not last as long as the delay. The position
  // is taken now, so the sound comes from where the angler stood when it was asked for.
  if (angler_) StartRoutine(PlaySound(std::string(clip), angler_->Trans().Position(), delay));
}

Routine UIItemControlFishing::PlaySound(std::string clip, Vec3 position, float delay) {
  if (delay > 0) co_await Seconds(delay);
  SoundManager::Inst().PlaySound(clip, position);
}
