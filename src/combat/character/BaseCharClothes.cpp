/*
 * Dresses a character by putting pictures for skin, head, armour and other pieces into the slots
 * of its skeleton. Looks go through LookOf, where a valid whole-body skin decides first, then the
 * item worn, then a default. UpdateSkin mixes head and body anew and then refreshes the slots and
 * hands, while the other updates change single slots.
 */
#include "combat/character/BaseChar.h"
#include "combat/rules/Surroundings.h"
#include "core/util/Collections.h"
#include "core/view/Skeletons.h"
#include "data/rigs/SkinInfo.h"

namespace {

// The answer is nothing if the character wears no skin for the whole body.
std::optional<std::string> SkinResource(const BaseChar& c) {
  std::string resource;
  if (c.TryGetItemResource(eItemType::Skin, 0, resource) && SKIN_INFO::Valid(resource)) return resource;
  return std::nullopt;
}

// A skin for the whole body decides how every piece looks, even by leaving it out. Without one the item does.
std::string LookOf(const BaseChar& c, eItemType piece, std::string_view bare = {}) {
  std::string look;
  const auto skin = SkinResource(c);
  if (skin && SKIN_INFO::TryGet(*skin, piece, look)) return look;
  return c.TryGetItemResource(piece, 0, look) ? look : std::string(bare);
}

}  // namespace

std::string BaseChar::GetGenderResource(bool upper) const {
  // One gender has no suffix, the other gets "_F" for skins and armour or "_f" for shoes.
  return Util::GetGenderValue<eGenderType, std::string>(Gender(), "", upper ? "_F" : "_f");
}

// ---- Skins

void BaseChar::UpdateSkin() {
  const std::string body = LookOf(*this, eItemType::Body, DefaultSkin());
  // An unchanged body ends the work here, before any head is looked up.
  if (!Anim || Anim->Skin()->Name == body) return;
  ResetSkinSlot();
  ResetSkinHead(DefaultSkinHead());
  ResetSkinHead(LastSkinHeadResource);

  const auto skin = SkinResource(*this);
  std::string head = skin ? SKIN_INFO::GetHead(*skin) : "";
  // A head that comes with the skin takes the gender suffix and is not kept in
  // LastSkinHeadResource. A head from CharSkin or the default is used as named and remembered, so
  // that the next call can reset it.
  if (!head.empty()) {
    head += GetGenderResource(true);
  } else {
    if (!TryGetItemResource(eItemType::CharSkin, 0, head)) head = DefaultSkinHead();
    LastSkinHeadResource = head;
  }
  MixSkins(head, body);
  UpdateSkinSlot();
  UpdateHand();  // Mixing shows every slot that has a picture, and so both pairs of hands.
}

void BaseChar::MixSkins(const std::string& head, const std::string& body) {
  // An empty body stays empty, as a suffix alone would name no body.
  const std::string names[] = {head, body.empty() ? body : body + GetGenderResource(true)};
  Extension::SetMixSkin(Anim, MySkin, names);
}

// ---- The head

std::string BaseChar::GetHeadResource() const { return LookOf(*this, eItemType::Head); }

void BaseChar::UpdateHead() {
  const std::string helmet = GetHeadResource();
  SetSlot(eSlotType::Helmet, helmet);
  SetHeadStyle(!helmet.empty());
  UpdateHeadScope();
}

void BaseChar::SetHeadStyle(bool isHelmet) {
  // Exactly one of the two head styles is enabled, depending on whether there is a helmet.
  EnableSlot(eSlotType::Head_Helmet, isHelmet);
  EnableSlot(eSlotType::Head_Normal, !isHelmet);
}

void BaseChar::UpdateHeadScope() { SetHeadScope(GameUtil::EnabledNightGear()); }

void BaseChar::SetHeadScope(bool on) {
  // Scope pictures take their names from the helmet: "h1" gives "h1_on" or "h1_off".
  const std::string helmet = GetHeadResource();
  if (helmet.empty())
    SetSlot(eSlotType::Scope_Off, {});
  else if (on)
    SetSlot(eSlotType::Scope_On, helmet + "_on");
  else
    SetSlot(eSlotType::Scope_Off, helmet + "_off");
}

// ---- The other pieces

void BaseChar::UpdateArmor() { SetSlot(eSlotType::Gear, LookOf(*this, eItemType::Armor) + GetGenderResource(true)); }

void BaseChar::UpdateBackpack() { SetSlot(eSlotType::Backpack, LookOf(*this, eItemType::Backpack)); }

void BaseChar::UpdateGloves() {
  using enum eSlotType;
  const std::string gloves = LookOf(*this, eItemType::Gloves, CharCommonData.value().Gloves);
  // Without gloves the hand slots keep their pictures, but UpdateHand still runs. In "g1_f" the
  // ending stands for the finger slots and has nothing to do with gender.
  if (!gloves.empty()) {
    for (const eSlotType slot : {L_Hand, UH_Hand}) SetAnimSprite(slot, gloves + "_l");
    for (const eSlotType slot : {R_Hand, GL_Hand}) SetAnimSprite(slot, gloves + "_r");
    for (const eSlotType slot : {R_Finger, GL_Finger}) SetAnimSprite(slot, gloves + "_f");
  }
  UpdateHand();
}

void BaseChar::UpdateShoes() {
  const std::string shoes = LookOf(*this, eItemType::Shoes, CharCommonData.value().Shoes);
  if (shoes.empty()) return;
  // The side comes before the gender, as in "s1_l_f".
  SetAnimSprite(eSlotType::L_Foot, shoes + "_l" + GetGenderResource(false));
  SetAnimSprite(eSlotType::R_Foot, shoes + "_r" + GetGenderResource(false));
}
