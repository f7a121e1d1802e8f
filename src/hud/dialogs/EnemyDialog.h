#pragma once

#include "hud/dialogs/BaseDialog.h"

class EnemyChar;
class Label;
class UiImage;

// The plate over a monster shows its level, name and health. Plates aren't pooled: each is made anew and destroyed.
class EnemyDialog : public BaseDialog {
 public:
  Ref<Label> Name;
  Ref<UiImage> HP;
  FIELDS(Name, HP)
  LifeRef<EnemyChar> MyChar;

  static EnemyDialog* Create(EnemyChar& monster);

  virtual void Set(EnemyChar* monster);
  virtual void SetColor();
  virtual void InitFollow();
  void SetTargeting(bool on);
  bool IsTarget() const { return isTarget_; }

  void OnUpdate() override;
  void RemovePooly() override;

 private:
  bool isTarget_ = false;
};

// The plate of a boss stands at the root of its skeleton, whatever size the boss takes.
class BossDialog : public EnemyDialog {
 public:
  static BossDialog* Create(EnemyChar& monster);

  void InitFollow() override;
  void SetOffset(Vec3) override {}
};

// The plate of an elite keeps the colour that its template gives the bar.
class EliteDialog : public EnemyDialog {
 public:
  static EliteDialog* Create(EnemyChar& monster);

  void SetColor() override {}
};
