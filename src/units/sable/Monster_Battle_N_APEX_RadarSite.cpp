#include <array>
#include <span>

#include "combat/registry/CharChecker.h"
#include "core/text/Format.h"
#include "data/GameType.h"
#include "engine/physics/Obstacle.h"
#include "engine/scene/ComponentClass.h"
#include "presentation/camera/CameraEffector.h"
#include "presentation/effects/PlayEffect.h"
#include "presentation/sound/SoundManager.h"
#include "save/combat/FireData.h"
#include "save/records/UserSpawn.h"
#include "units/Odds.h"
#include "units/enemy/EnemyChar.h"
#include "world/map/BgManager.h"

// The Listening Post is a building that calls five waves of troops as its health falls. Once destroyed it stays on its
// map as a wreck, for good.
class Monster_Battle_N_APEX_RadarSite : public EnemyChar {
 public:
  bool UseReceiveHelp() const override { return false; }
  void LoadShadow() override {}
  // A map that has been built moves everybody out of its obstacles, and this one stands inside its own.
  void SetPos(Vec3) override {}
  Vec3 DropPos() const override { return EnemyChar::DropPos() + Vec3(0, -1); }
  bool IsBroken() const override { return HP == GameType::BrokenHP; }
  eAnimClipType GetClip_Idle() const override { return IsBroken() ? eAnimClipType::Damaged : eAnimClipType::Idle; }
  // Hiding it while it blows up would end the explosions before it has become a wreck.
  bool CheckCamera() const override { return IsLive() || IsBroken(); }

  void InitAIBattle() override {
    const int level = Level() >= 10 ? 10 : Level() == 9 || Level() == 7 ? Level() : 6;
    for (size_t i = 0; i < troops_.size(); ++i) troops_[i] = Summons(Format("M66001V{0}-{1}", level, i + 1));
    MonsterWave = 0;
    InitArea();
  }

  void UpdateBattle(float, Vec3, Vec3) override {
    if (!NextPhase(MonsterWave, {100, 80, 60, 40, 20})) return;
    const std::span troops(troops_);
    MonsterSummon(MonsterWave == 5 ? 4 : 3, MonsterWave <= 2 ? troops.first<4>() : troops.last<4>());
  }

  // The record says "wreck" from the moment of death. If it said "dead" until the explosions are over, a player who
  // left meanwhile would come back to an empty place.
  void OnChangedHP() override {
    EnemyChar::OnChangedHP();
    if (UserData && !IsLive()) UserData->HP = GameType::BrokenHP;
  }

  void OnDie(BaseObject* attacker, eHitType hitType, bool grenade, float) override {
    PlayDieEffect();
    SettleDeath(attacker, hitType, grenade);
    EndBossMusic();
    StartRoutine(PlayBroken_());
  }

  void OnBroken() override {
    ChangeHP(GameType::BrokenHP, true);
    RemoveMapIcon();
    if (CharChecker* const checker = std::exchange(Checker, nullptr)) checker->Remove();
    DestoryAttached();
    DestoryComp();
    Play(GetClip_Idle(), AnimTrackBase(), true);
  }

 private:
  static constexpr float DelayTime = 12;  // It waits this many seconds before each call.

  void InitArea() {
    if (!Area) {
      Object& area = Object::Create("Area", &Trans());
      area.Layer(Layers::Find("Background"));
      Area = &area.Add<Obstacle>();
    }
    Area->Box({0, 1.3f}, {7, 3});
    BgManager::Inst().UpdateGraphs(Area);
    BgManager::Inst().AddCol(Area);
  }

  void MonsterSummon(int count, std::span<const SharedFire, 4> choice) {
    for (int call = 0; call < count; ++call) {
      PlayDelay(DelayTime);
      const SharedFire& troops = choice[Random::Range(0, 4)];
      PlaySalvo(troops->FireCount(), troops);
    }
  }

  Routine PlayBroken_() {
    constexpr std::string_view Explosion = "EXPLOSION_HG";
    for (int bomb = 0; bomb < 10; ++bomb) {
      const Vec3 spot(Random::Range(-2.5f, 2.5f), Random::Range(1.5f, 4.5f));
      co_await PlayBomb_(Explosion, Trans().Position() + spot, Random::Range(2.5f, 4.5f), Random::Range(0.15f, 0.25f));
    }
    StartRoutine(PlayBomb_(Explosion, Trans().Position() + Vec3(0, 0.5f), 8, 0));
    OnBroken();
  }

  Routine PlayBomb_(std::string_view effName, Vec3 pos, float scale, float delay) {
    if (PlayEffect* const effect = PlayEffect::Create(effName, 2, pos, scale))
      effect->SetSortingOrder(SortingOrder() + 1);
    SoundManager::Inst().PlaySound("S_WP_ALL_EXPLO", pos);
    CameraEffector::Play(eCameraEffectType::Shake, 5, delay / 2);
    co_await Seconds(delay);
  }

  Ref<Obstacle> Area;
  std::array<SharedFire, 8> troops_;  // The first four come in the two early waves, the others in the late ones.
  int MonsterWave = 0;                // This many waves have been started.
};
COMPONENT(Monster_Battle_N_APEX_RadarSite);
