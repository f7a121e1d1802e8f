// These are the answers to what earlier folders ask of characters.
#include "combat/character/BaseChar.h"
#include "presentation/Hooks.h"

namespace {

const bool answered = [] {
  // An effect may follow anything, but only a character has bones and an aim.
  Hooks::GetPoint = [](BaseObject& who, eFireBone bone) {
    const auto* const c = dynamic_cast<BaseChar*>(&who);
    const PointData point = c ? c->GetPoint(bone) : PointData::Create(&who.Trans());
    return std::pair<Object*, Vec3>(point.Trans, point.Offset);
  };
  Hooks::GetCurDir = [](BaseObject& who, eFireBone bone) {
    const auto* const c = dynamic_cast<BaseChar*>(&who);
    return c ? c->GetCurDir(bone) : Vec3();
  };
  Hooks::GetCurFlip = [](BaseObject& who) {
    const auto* const c = dynamic_cast<BaseChar*>(&who);
    return c && c->GetCurFlip();
  };
  return true;
}();

}  // namespace
