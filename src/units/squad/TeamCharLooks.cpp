/*
 * Decides which slots, sprites and effects a member shows on top of what BaseChar draws. Suit
 * frames and heads are taken off both MySkin, the skin being worn, and the Anim figure, while
 * looks from CHAR_SKIN_INFO switch whole slots on and off through CharSkinUsedSlots. Breath in
 * heavy snow is a routine held in breathing_, with its effect in WeatherEffect. The leader's
 * headgear also drives the world's night vision.
 */
#include "combat/objects/ObjectManager.h"
#include "core/view/Skeletons.h"
#include "data/items/ItemInfo.h"
#include "data/rigs/CharSkinInfo.h"
#include "data/rigs/SkinInfo.h"
#include "engine/base/Random.h"
#include "flow/world/WorldMain.h"
#include "presentation/effects/PlayEffect.h"
#include "save/facade/USER.h"
#include "units/squad/TeamChar.h"

namespace {

constexpr std::string_view FloatBone = "body/body2/body3/body4/target3/rod01/rod02/rod03/rod04h/target7";

using Attachment = SkeletonSkin::Attachment;

// Some suits come with a frame, which lies in slots that no other skin uses and so no other skin would cover.
bool IsSuitFrame(const Attachment& attachment) { return attachment.Name.find("exo") != std::string::npos; }

void TakeOff(Skeleton& figure, SkeletonSkin& worn, const std::predicate<const Attachment&> auto& goes) {
  // The loop walks a copy, since Remove takes entries out of the skin while the loop is still
  // running.
  for (const Attachment& attachment : std::vector(worn.Attachments())) {
    if (!goes(attachment)) continue;
    worn.Remove(attachment.Slot, attachment.Name);
    figure.Show(attachment.Slot, {});
  }
}

}  // namespace

void TeamChar::SetupAnim(Object* root, const SkeletonInfo& data) {
  BaseChar::SetupAnim(root, data);
  if (!IsRidingGoliath()) PointDic[eCharPointType::Float] = SpawnBone(Anim, FloatBone, root);
}

bool TeamChar::lsChangedAnimCategory() {
  if (IsLeader() && USER::Tutorial().IsWeakness()) return SetAnimCategory(eAnimCategory::Gun_1HW);
  return BaseChar::lsChangedAnimCategory();
}

void TeamChar::SetAnimSprite(eSlotType type, std::string_view sprite, std::string_view collection) {
  if (!IsRidingGoliath()) BaseChar::SetAnimSprite(type, sprite, collection);
}

std::string TeamChar::GetHeadResource() const {
  const SharedItem suit = GetItem(eItemType::Skin);
  // A suit decides over headgear. An empty name means that no headgear is shown: with the display
  // option off it is returned if the cover may come off, or if there is none.
  const SharedItem cover = suit ? suit : GetItem(eItemType::Head);
  const bool mayComeOff = !cover || cover->Data()->PossibleHelmetOff;
  return !USER::Option().IsHelmetDisplay && mayComeOff ? "" : BaseChar::GetHeadResource();
}

void TeamChar::SetHeadStyle(bool isHelmet) {
  BaseChar::SetHeadStyle(isHelmet);
  const SharedItem suit = GetItem(eItemType::Skin);
  const bool hidesHead = isHelmet && suit && SKIN_INFO::IsHeadOff(suit->Data()->Resource());
  // The colour is set either way, so slots that a suit made transparent get the default colour
  // back once it is gone.
  for (const std::string_view slot : HeadSlotNames) SetSlotColor(slot, hidesHead ? Color{0, 0, 0, 0} : Color());
}

void TeamChar::SetHeadScope(bool on) {
  BaseChar::SetHeadScope(on);
  if (!IsLeader() || !WorldMain::IsValid()) return;
  const SharedItem head = GetItem(eItemType::Head);
  const bool seesInTheDark = on && head && head->Data()->ActiveNightVision;
  WorldMain& world = WorldMain::Inst();
  // PlayNightVision is written only on a real change, but OnPlayNightVision runs on each call that
  // gets this far.
  if (std::exchange(IsOnHeadScope, seesInTheDark) != seesInTheDark)
    world.PlayNightVision = seesInTheDark ? eNightVision::On : eNightVision::Off;
  world.OnPlayNightVision();
}

void TeamChar::ResetSkinSlot() {
  if (Anim && MySkin) TakeOff(*Anim, *MySkin, IsSuitFrame);
}

void TeamChar::ResetSkinHead(std::string_view skinName) {
  const auto head = Anim && MySkin && !skinName.empty() ? Anim->Data()->FindSkin(skinName) : nullptr;
  if (!head) return;
  // Only pieces that the named skin holds in the same slot under the same name come off.
  TakeOff(*Anim, *MySkin, [&](const Attachment& worn) { return head->Find(worn.Slot, worn.Name) != nullptr; });
}

void TeamChar::UpdateSkinSlot() {
  if (Anim && MySkin)
    for (const Attachment& attachment : MySkin->Attachments())
      if (IsSuitFrame(attachment)) Anim->Reset(attachment.Slot);

  const SharedItem look = GetItem(eItemType::CharSkin);
  if (!look) {
    // The exchange empties the list and hands over the old one, so a second call without a look
    // has nothing left to switch off.
    for (const eSlotType slot : std::exchange(CharSkinUsedSlots, {})) EnableSlot(slot, false);
  } else if (const CharSkinInfo* const row = CHAR_SKIN_INFO::Get(look->Data()->Resource())) {
    for (const eSlotType slot : row->UseSlotNames) {
      EnableSlot(slot, true);
      // Slots of earlier looks stay listed until no look is worn, and then go off together. The
      // check keeps a slot from being listed twice.
      if (!std::ranges::count(CharSkinUsedSlots, slot)) CharSkinUsedSlots.push_back(slot);
    }
  }
}

void TeamChar::UpdateWeatherEffect(eWeather weather, bool isField) {
  RemoveWeatherEffect();
  if (weather == eWeather::HeavySnow && isField && !IsRidingGoliath()) breathing_ = StartRoutine(PlayBreath_());
}

// Each member starts at another moment, so that the squad doesn't breathe in step.
Routine TeamChar::PlayBreath_() {
  co_await Seconds(Random::Unit());
  WeatherEffect = PlayEffect::Create("Char_Breath", ObjectManager::Node(), true);
  if (!WeatherEffect) co_return;
  const auto dir = [this](eFireBone bone) { return GetLookDir(GetCurDir(bone)); };
  WeatherEffect->SetScale(Scale())->SetSorter(&Trans());
  WeatherEffect->SetFollow(Node_Head, {}, dir, [this] { return GetCurFlip(); }, eFireBone::None);
}

void TeamChar::RemoveWeatherEffect() {
  // Removing the effect isn't enough: a member still in his opening wait would create a breath
  // afterwards.
  breathing_.Stop();
  if (WeatherEffect) WeatherEffect->Remove();
  WeatherEffect = nullptr;
}
