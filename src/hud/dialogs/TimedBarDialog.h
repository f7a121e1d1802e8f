#pragma once

#include <functional>

#include "hud/dialogs/BaseDialog.h"

class BaseChar;
class Label;
class UiImage;

// A bar at a character that fills over a stretch of game time and then hides.
class TimedBarDialog : public BaseDialog {
 public:
  Ref<UiImage> Gage;
  FIELDS(Gage)
  float CastringTime = 0, RemainCastringTime = 0;

  void Set(BaseChar* owner);
  void Stop();

  void Remove() override;
  void OnUpdate() override;

 protected:
  void Start(float duration);
  virtual Vec3 OffsetAt(const BaseChar&) const { return {0, -0.2f}; }
  virtual void OnFull() {}
};

// This bar fills while a monster prepares an attack.
class CastingDialog : public TimedBarDialog {
 public:
  std::function<void()> Callback;

  static CastingDialog* Create(BaseChar& owner);
  void Play(float duration, std::function<void()> callback = {});

 protected:
  void OnFull() override;
};

// This bar has a title, which its template gives it.
class ProgressDialog : public TimedBarDialog {
 public:
  Ref<Label> Title;
  FIELDS_AFTER(TimedBarDialog, Title)

  static ProgressDialog* Create(BaseChar& owner);
  void Play(float duration) { Start(duration); }
};

// This bar stands over the head of a character who reloads.
class ReloadDialog : public TimedBarDialog {
 public:
  static ReloadDialog* Create(BaseChar& owner);
  void PlayReload(float seconds) { Start(seconds); }

 protected:
  Vec3 OffsetAt(const BaseChar& owner) const override;
};
