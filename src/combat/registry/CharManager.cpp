#include "combat/registry/CharManager.h"

#include "combat/registry/CharChecker.h"
#include "combat/rules/Surroundings.h"
#include "core/text/Format.h"
#include "core/view/Cameras.h"
#include "engine/physics/Shape.h"
#include "engine/scene/ComponentClass.h"
#include "engine/scene/Time.h"
#include "presentation/camera/CameraUtil.h"
#include "units/enemy/EnemyChar.h"
#include "units/squad/TeamChar.h"

COMPONENT(CharManager);

namespace {

constexpr int RefreshesPerSecond = 3;
constexpr Vec2 ViewMargin{1.2f, 1.5f};  // Whoever is within the view, widened by these factors, counts as seen.

}  // namespace

// ---- Coming and going

void CharManager::Register(BaseChar& c, int64_t id) {
  c.Id = id;
  CharList.emplace_back(&c);
}

bool CharManager::Unregister(const BaseChar& c) {
  if (!IsValid()) return false;
  std::erase(Inst().InCameraChars, &c);
  return std::erase(Inst().CharList, &c) > 0;
}

EnemyChar* CharManager::CreateEnemy(std::string_view aiName, Vec3 pos) {
  if (!IsValid()) return nullptr;
  const int64_t id = Inst().LastId++;
  Object* const made = ObjectPool::Spawn(Format("Monster_{0}", aiName), Vec2(pos), 0, {1, 1, 1}, Node());
  EnemyChar* const enemy = made ? made->Get<EnemyChar>() : nullptr;
  if (enemy)
    Inst().Register(*enemy, id);
  else
    Log::Warning(Format("Not found AI script! ( Monster_{0} )", aiName));
  return enemy;
}

void CharManager::DeleteChar(BaseChar* c, float delay) {
  if (c && Unregister(*c)) delay > 0 ? c->DelayRemove(delay) : c->Remove();
}

void CharManager::ClearAllEnemys() {
  if (!IsValid()) return;
  for (BaseChar* const c : std::vector(Inst().CharList))
    if (!c->IsMember() && !c->IsLeader()) DeleteChar(c);
}

void CharManager::OnDestroyed() {
  for (BaseChar* const c : std::exchange(CharList, {}))
    if (c && !c->Removed) c->Remove();
  if (IsInstance()) BaseChar::Locked = false;  // The next world must not start with everybody frozen.
  Singleton::OnDestroyed();
}

// ---- Everybody at once

void CharManager::SetAllUpdate(bool update) {
  for (BaseChar* const c : CharList) {
    c->ResetChar();
    c->IsUpdate = update;
    BaseChar::Locked = !update;
  }
}

void CharManager::RefreshBuff() {
  for (BaseChar* const c : CharList) c->RefreshBuffs();
}

// ---- Who is in view

void CharManager::OnFrame() {
  if (Time::Frame() % std::max(1, Time::FrameRate() / RefreshesPerSecond) == 0) RecordInCameraEnemys();
  // Gear wears out, a skill is learned, night falls: nobody who changes a stat has to say so, since the members are
  // asked in turn, one in each frame.
  if (!Teams.empty()) Teams[static_cast<size_t>(Time::Frame()) % Teams.size()]->RenewStat();
}

Rect CharManager::InCameraRect() { return Util::GetCameraBounds(CameraUtil::Main(), ViewMargin).Flat(); }

void CharManager::RecordInCameraEnemys() {
  InCameraChars.clear();
  if (!CameraUtil::Main()) return;
  const bool isDay = GameUtil::IsDay();
  for (BaseChar* const c : CharChecker::Probe(Shape::Box(InCameraRect()))) {
    InCameraChars.emplace_back(c);
    c->OnCameraIn();
    if (!c->IsEnemy()) continue;
    c->SetEnableChar(true);
    // At night an enemy is a black shape until it comes within the squad's range.
    c->SetBaseColor(isDay || IsInTargetRange(c) ? Color() : Color::Hex(0));
  }
}
