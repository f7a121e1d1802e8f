/*
 * Chooses the pictures for a character's body, head and clothes and puts them on its rig. `LookOf`
 * settles each piece: a worn skin decides first, then the item, then a bare default where one is
 * given. `UpdateSkin` remixes body and head as a whole, while the other updates fill single slots.
 * Mixing and new gloves both end in `UpdateHand`, which picks the hands to show.
 */
#include "combat/character/CharGear.h"
#include "combat/rules/Surroundings.h"
#include "data/rigs/SkinInfo.h"

namespace {

// The answer is nothing if the character wears no skin for the whole body.
std::optional<std::string> SkinResource(const CharGear& c) {
  std::string resource;
  if (c.TryGetItemResource(eItemType::Skin, 0, resource) && SKIN_INFO::Valid(resource)) return resource;
  return std::nullopt;
}

// A skin for the whole body decides how every piece looks, even by leaving it out. Without one the item does.
std::string LookOf(const CharGear& c, eItemType piece, std::string_view bare = {}) {
  std::string look;
  const auto skin = SkinResource(c);
  if (skin && SKIN_INFO::TryGet(*skin, piece, look)) return look;
  return c.TryGetItemResource(piece, 0, look) ? look : std::string(bare);
}

}  // namespace

// ---- Skins

void CharGear::UpdateSkin() {
  const std::string body = LookOf(*this, eItemType::Body, DefaultSkin());
  // An unchanged body ends the update here, before the head is looked at.
  if (!Anim || Anim->Skin()->Name == body) return;
  ResetSkinSlot();
  ResetSkinHead(DefaultSkinHead());
  ResetSkinHead(LastSkinHeadResource);

  const auto skin = SkinResource(*this);
  std::string head = skin ? SKIN_INFO::GetHead(*skin) : "";
  // Only a head that the skin brings gets the gender suffix. A head from an item, or the default
  // one, is used as it stands and is remembered for the reset above.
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

// ---- The head

std::string CharGear::GetHeadResource() const { return LookOf(*this, eItemType::Head); }

void CharGear::UpdateHead() {
  const std::string helmet = GetHeadResource();
  SetSlot(eSlotType::Helmet, helmet);
  SetHeadStyle(!helmet.empty());
  UpdateHeadScope();
}

void CharGear::SetHeadStyle(bool isHelmet) {
  EnableSlot(eSlotType::Head_Helmet, isHelmet);
  EnableSlot(eSlotType::Head_Normal, !isHelmet);
}

void CharGear::UpdateHeadScope() { SetHeadScope(GameUtil::EnabledNightGear()); }

void CharGear::SetHeadScope(bool on) {
  // A helmet `h1` shows `h1_on` or `h1_off`, so the scope has to be set again after a change of
  // helmet.
  const std::string helmet = GetHeadResource();
  if (helmet.empty())
    SetSlot(eSlotType::Scope_Off, {});
  else if (on)
    SetSlot(eSlotType::Scope_On, helmet + "_on");
  else
    SetSlot(eSlotType::Scope_Off, helmet + "_off");
}

// ---- The other pieces

void CharGear::UpdateArmor() { SetSlot(eSlotType::Gear, LookOf(*this, eItemType::Armor) + GetGenderResource(true)); }

void CharGear::UpdateBackpack() { SetSlot(eSlotType::Backpack, LookOf(*this, eItemType::Backpack)); }

void CharGear::UpdateGloves() {
  using enum eSlotType;
  const std::string gloves = LookOf(*this, eItemType::Gloves, CharCommonData.value().Gloves);
  // Both pairs of hands get the sprites, even the pair not in use, so `UpdateHand` has only to
  // switch slots when the grip changes. An empty name leaves the sprites as they are.
  if (!gloves.empty()) {
    for (const eSlotType slot : {L_Hand, UH_Hand}) SetAnimSprite(slot, gloves + "_l");
    for (const eSlotType slot : {R_Hand, GL_Hand}) SetAnimSprite(slot, gloves + "_r");
    for (const eSlotType slot : {R_Finger, GL_Finger}) SetAnimSprite(slot, gloves + "_f");
  }
  UpdateHand();
}

void CharGear::UpdateShoes() {
  const std::string shoes = LookOf(*this, eItemType::Shoes, CharCommonData.value().Shoes);
  if (shoes.empty()) return;
  SetAnimSprite(eSlotType::L_Foot, shoes + "_l" + GetGenderResource(false));
  SetAnimSprite(eSlotType::R_Foot, shoes + "_r" + GetGenderResource(false));
}
