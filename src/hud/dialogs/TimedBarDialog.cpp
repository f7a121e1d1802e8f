/*
 * One countdown serves three kinds of bar. `Start` shows the bar and sets the time, and `OnUpdate`
 * lowers the time and fills the gauge until `Stop` hides it. The kinds differ through `OffsetAt`,
 * which places the bar, and `OnFull`, which runs only when the time has run out.
 */
#include "hud/dialogs/TimedBarDialog.h"

#include "combat/character/BaseChar.h"
#include "engine/scene/Time.h"
#include "engine/ui/Label.h"
#include "engine/ui/UiImage.h"

COMPONENT(CastingDialog);
COMPONENT(ProgressDialog);
COMPONENT(ReloadDialog);

namespace {

template <class Bar>
Bar* BoundTo(Bar* bar, BaseChar& owner) {
  if (bar) bar->Set(&owner);
  return bar;
}

}  // namespace

CastingDialog* CastingDialog::Create(BaseChar& owner) { return BoundTo(Spawn<CastingDialog>(), owner); }
ProgressDialog* ProgressDialog::Create(BaseChar& owner) { return BoundTo(Spawn<ProgressDialog>(), owner); }
ReloadDialog* ReloadDialog::Create(BaseChar& owner) { return BoundTo(Spawn<ReloadDialog>(), owner); }

void TimedBarDialog::Set(BaseChar* owner) {
  if (!owner) return;
  Stop();
  SetDialog(&owner->Trans(), OffsetAt(*owner));
}

void TimedBarDialog::Start(float duration) {
  SetActive(true);
  CastringTime = RemainCastringTime = duration;
}

void TimedBarDialog::Stop() {
  RemainCastringTime = 0;
  SetActive(false);
}

void TimedBarDialog::Remove() {
  Stop();
  BaseDialog::Remove();
}

void TimedBarDialog::OnUpdate() {
  BaseDialog::OnUpdate();
  RemainCastringTime = std::max(0.f, RemainCastringTime - Time::Delta());
  if (RemainCastringTime > 0) {
    // With 0.5 of 2 seconds left the gauge stands at 0.75. `Start` sets both times alike, so the
    // divisor is above 0 whenever time remains.
    Gage->FillAmount = 1 - RemainCastringTime / CastringTime;
    return;
  }
  // Hiding comes first, because `OnFull` may start the bar again, and a later `Stop` would end
  // that new run at once.
  Stop();
  OnFull();
}

void CastingDialog::Play(float duration, std::function<void()> callback) {
  Start(duration);
  Callback = std::move(callback);
}

void CastingDialog::OnFull() {
  // `Callback` is emptied before the call, so it runs once and may itself call `Play` with a new
  // one.
  if (const auto callback = std::exchange(Callback, nullptr)) callback();
}

Vec3 ReloadDialog::OffsetAt(const BaseChar& owner) const { return owner.LocalTop; }
