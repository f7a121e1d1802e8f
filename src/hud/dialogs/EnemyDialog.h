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
  bool YieldsToCrowd = false;  // Unless its monster is the target, it gives way to a crowd and to other plates.
  FIELDS(Name, HP, YieldsToCrowd)
  LifeRef<EnemyChar> MyChar;

  static EnemyDialog* Create(EnemyChar& monster);

  virtual void Set(EnemyChar* monster);
  virtual void SetColor();
  virtual void InitFollow();
  void SetTargeting(bool on);

  void OnUpdate() override;
  void RemovePooly() override;

 private:
  Overhead::eRank Rank() const override;
  void TakePlace() override;
  void GiveWay(const Rect& name, const Rect& bar);
  void StandClear(const Rect& plate);
  Object& Bed() const;  // The bar lies on it.

  bool isTarget_ = false;
  Overhead::Patience name_, bar_;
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
