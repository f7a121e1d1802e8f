#include <ranges>
#include <stdexcept>

#include "combat/character/PlayFireData.h"
#include "combat/registry/CharManager.h"
#include "presentation/camera/CameraFollow.h"
#include "presentation/camera/CameraUtil.h"
#include "presentation/camera/CameraZoom.h"
#include "save/combat/FireData.h"
#include "save/facade/USER.h"
#include "tools/play/Arena.h"
#include "tools/play/Script.h"
#include "units/squad/TeamChar.h"

// What happens in a fight, for those who don't want to wait until it does.
namespace {

using Step = Script::WorldStep;
using Words = const Script::Words&;

// A monster goes by the id of its row; of several, the last to come is meant.
BaseChar& Named(const std::string& id) {
  for (BaseChar* const c : CharManager::Inst().CharList | std::views::reverse)
    if (c->CharID() == id) return *c;
  throw std::runtime_error("there is nobody called " + id);
}

void Fit(Script&, Words w) {
  TeamChar& member = Arena::Member(w.Text(0));
  const auto part = USER::AddItem(w.Text(1), 0, 0);
  if (!part) throw std::runtime_error("that can't be given");
  member.EquipPart(part, member.CurWeaponSlot());
}

// What the monster decides on in the meantime is dropped, so that the field stays clear.
void AwaitAttack(Script& script, Words w) {
  const LifeRef<BaseChar> foe = &Named(w.Text(0));
  const auto usesIt = [id = w.Text(1)](const auto& step) {
    return step->FireData && step->FireData->Valid() && step->FireData->Data->WeaponID() == id;
  };
  script.Game.Until("it uses that weapon", [&] {
    if (!foe) throw std::runtime_error("it is gone");
    if (!foe->PlayFireDatas.empty() && std::ranges::none_of(foe->PlayFireDatas, usesIt)) {
      foe->PlayFireDatas.clear();
      foe->StopMove();  // The step aside that follows a skipped attack would take it out of the picture.
    }
    return !foe->PlayFireDatas.empty() && usesIt(foe->PlayFireDatas.front());
  });
}

void Zoom(Script&, Words w) {
  CameraZoom& zoom = CameraZoom::Inst();
  zoom.Actor.Stop();
  zoom.Min = zoom.Max = w.Number(0);
  CameraUtil::MainOrthographicSize(w.Number(0));
  if (w.Count() < 2) return;
  CameraFollow& follow = CameraFollow::Inst();
  Object& place = Object::Create("Watched");
  place.Position(Arena::Middle + w.Point(1) - follow.Offset);
  follow.SetPlayer(&place, true);
}

const Script::Step arena{"arena",
                         "goes from the title into an empty field; the places of the next steps count from its middle",
                         [](Script& s, Words) { Arena::Enter(s.Game); }};

const Step steps[] = {
    {"foe MONSTER X,Y [still]", "puts it into the arena; a still one only takes hits",
     [](Script&, Words w) { Arena::AddFoe(w.Text(0), w.Point(1), w.Count() < 3); }},
    {"attack MONSTER WEAPON", "waits until it begins that attack, and skips its others", AwaitAttack},
    {"wall X,Y X,Y", "between these corners of the arena",
     [](Script&, Words w) { Arena::AddWall(Rect::Between(w.Point(0), w.Point(1))); }},
    {"zoom HALF_HEIGHT [X,Y]", "looks closer, and from then on at that place of the arena", Zoom},
    {"hurt WHO DAMAGE", "hits a member or a monster, named by its id",
     [](Script&, Words w) { Named(w.Text(0)).OnDamage(nullptr, nullptr, w.Whole(1, 0), eHitType::BodyT); }},
    {"buff WHO BUFF SECONDS", "puts it on a member or a monster",
     [](Script&, Words w) { Named(w.Text(0)).AddBuff(w.Text(1), w.Text(1), w.Number(2), 0, 0, 0); }},
    {"fit CHAR PART", "mounts it on the weapon in his hand", Fit},
};

}  // namespace
