/*
 * Shows a saved stack of items on the ground and hands it to the squad. Init binds the box to its
 * record and builds the picture; after that the box is either thrown with PlayDrop, which ends in
 * OnDrop, or laid down directly by InitMake. Count, position and the rest live in the record and
 * not in the box, so whatever changes them has to write there. PickUp moves what fits into the bag
 * and either lowers the count or clears record and box together.
 */
#include "world/pickups/DropItemBox.h"

#include "combat/objects/ObjectManager.h"
#include "combat/rules/Inventory.h"
#include "combat/rules/Placing.h"
#include "core/object/SceneObjects.h"
#include "data/items/ItemInfo.h"
#include "data/items/ItemRules.h"
#include "data/texts/SpriteInfo.h"
#include "data/weapons/WeaponInfo.h"
#include "engine/draw/SortingGroup.h"
#include "engine/draw/SpriteRenderer.h"
#include "engine/physics/Trigger.h"
#include "engine/scene/Time.h"
#include "hud/dialogs/DropItemDialog.h"
#include "hud/minimap/UIItemMinimap.h"
#include "presentation/sound/SoundManager.h"
#include "save/facade/USER.h"
#include "world/map/BgManager.h"
#include "world/pickups/GunSprite.h"
#include "world/pickups/PickCollider.h"

COMPONENT(DropItemBox);

namespace {

constexpr Rect GunReach = Rect::Around({0, 0.1f}, {0.7f, 0.4f}), IconReach = Rect::Around({0, 0.25f}, {0.6f, 0.6f});
constexpr Vec2 GunShadowOffset{0.05f, -0.1f};
constexpr float IconWidth = 0.4f, IconScale = 0.15f;

}  // namespace

DropItemBox* DropItemBox::Create(float x, float y, std::string_view itemID, int count, int quality, int upgrade,
                                 bool isLost, float durability, int magazine, std::string_view bulletID,
                                 std::vector<std::string> tuningParts) {
  auto item = DropItemBoxData::Create(itemID);
  if (!item) return nullptr;
  item->Count = count;
  item->Quality = quality;
  item->Upgrade = upgrade;
  item->SetDurability(durability);
  item->Magazine = magazine;
  item->BulletID = bulletID;
  item->TuningParts = std::move(tuningParts);

  BgManager& map = BgManager::Inst();
  // The record goes into the save under a new key first, and the box is then built from it like
  // any box that is restored.
  DropItemBox* const box =
      Create(USER::Data().World.DropItem(map.CurMapID, GameUtil::CreateKey(), isLost, std::move(*item), {x, y}));
  if (box) map.AddDropItemBox(box);
  return box;
}

DropItemBox* DropItemBox::Create(const Saved<UserSpawnItem>& record) {
  DropItemBox* const box = record ? ObjectPool::Spawn<DropItemBox>(ObjectManager::Node()) : nullptr;
  if (!box) return nullptr;
  box->Init(record);
  box->SetActive(false);
  return box;
}

DropItemBox* DropItemBox::Make(const Saved<UserSpawnItem>& record) {
  DropItemBox* const box = Create(record);
  if (box) box->InitMake(record->GetPos());
  return box;
}

void DropItemBox::Init(const Saved<UserSpawnItem>& record) {
  // The order matters: the base Init fetches MyCollider and clears CompletedSprite, while
  // UpdateSprite needs that collider and UserData and sets the flag again.
  Init();
  UserData = record;
  UpdateSprite();
  MyCollider->Enabled(false);
  InitDialog();
  UseDropSound = false;
  SetAlpha(1);
}

// Brings the box straight to the state after a landing, but with no sound, no minimap icon and no
// change to the record, whose position Make has just passed in. EndDropDelay is still 0 from Init,
// so there is no wait before pickup.
void DropItemBox::InitMake(Vec3 pos) {
  SetPos(pos);
  SetActive(true);
  SetAlpha(1);
  LoadShadow(IsLoadShadow, Width);
  PlaceShadow(pos, Width);
  SetSortingOrder(GameUtil::CalSortingOrder(pos));
  MyCollider->Enabled(true);
  ShowLanded();
}

void DropItemBox::InitDialog() {
  if (Dialog) Dialog->RemovePooly();
  Dialog = DropItemDialog::Create(*this);
}

void DropItemBox::UpdateSprite() {
  const bool isWeapon = ItemType() == eItemType::Weapon;
  Util::SetActive(Gun, isWeapon);
  Util::SetActive(GunShadow, false);  // until it lies on the ground
  Util::SetActive(UIIcon, !isWeapon);
  // A weapon has GunShadow, cut to its own outline, in place of the base's shadow.
  IsLoadShadow = !isWeapon;

  const ::Rect reach = isWeapon ? GunReach : IconReach;
  MyCollider->Box(reach.Center(), reach.Size());
  if (isWeapon) {
    const WeaponInfo* const weapon = WEAPON_INFO::Get(Data().ItemID);
    const Vec2 pos = weapon ? weapon->UIPos * 0.01f : Vec2();
    Gun->Set(Data().ItemID, Data().TuningParts, true);
    Gun->Host().LocalPosition(pos);
    GunShadow->Set(Data().ItemID, Data().TuningParts, true);
    // This has to follow Set, which gives the visible sprites the draw orders of a normal gun.
    GunShadow->SetShadow();
    GunShadow->Host().LocalPosition(pos + GunShadowOffset);
  } else {
    SPRITE_INFO::SetSprite(UIIcon, ITEM_INFO::GetIcon(Data().ItemData()));
    UIIcon->Host().LocalScale(IconScale);
    Width = IconWidth;
  }
  // Fly holds a thrown box back until this is set.
  CompletedSprite = true;
}

void DropItemBox::ShowLanded() {
  if (Dialog) Dialog->SetActive(true);
  Util::SetActive(GunShadow, Util::IsActive(Gun));
}

void DropItemBox::OnDrop() {
  BaseDropItem::OnDrop();
  if (UseDropSound) SoundManager::Inst().PlaySound("S_UI_BT_THROWOUT", Trans().Position());
  ShowLanded();
  // Stored only now, because the base may have shifted the box to a valid point.
  UserData->SetPos(Trans().Position());
  if (UIItemMinimap* const minimap = UIItemMinimap::Inst(); minimap && UserData->IsLost) minimap->AddIcon(*this);
}

void DropItemBox::AdjustPos(const ::Rect& area) {
  SetPos(GameUtil::AdjustPos(Trans().Position(), area));
  UserData->SetPos(Trans().Position());
  PlaceShadow(Trans().Position(), Width);
}

void DropItemBox::OnTriggerEnter(Trigger&, Trigger& other) {
  if (PickCollider::Is(other) && Time::Now() > EndDropDelay) PickUp();
}

void DropItemBox::PickUp() {
  const eItemType type = ItemType();
  const int count = Data().Count, fitting = GameUtil::ConfirmInventorySlot(Data().ItemID, count, Data().Quality);
  if (fitting < 1) return GameUtil::NoticeNotEnought(type);

  // With 10 on the ground and room for 7, the squad gets 7, the box keeps 3 and the notice still
  // appears.
  GiveItems(fitting);
  if (fitting < count) {
    SetCount(count - fitting);
    if (Dialog) Dialog->UpdateName();
  } else {
    // If the record stayed in the save, the same items would lie here again after a zone move.
    USER::Data().World.ClearItem(*UserData);
    BgManager::Inst().DelDropItemBox(this);
    Remove();
  }
  SoundManager::Inst().PlaySoundOnce("S_UI_TAKE_ITEM");
  if (fitting < count) GameUtil::NoticeNotEnought(type);
}

// The item goes into the bag as it was dropped: as worn, as loaded, and with the same parts.
void DropItemBox::GiveItems(int count) {
  const DropItemBoxData& box = Data();
  const auto added = GameUtil::AddItem(box.ItemID, count, box.Quality, box.Upgrade);
  // Past this point front() exists; it alone takes over the wear, the load and the parts.
  if (added.empty()) return;
  UserItemData& item = *added.front();
  if (ITEM_INFO::UseDurability(*box.ItemData())) item.Durability(box.Durability);
  if (ITEM_INFO::IsWeapon(*box.ItemData())) {
    item.Ammo(box.Magazine);
    item.BulletID(box.BulletID);
  }
  if (!GameUtil::IsTuningPossible(ItemType())) return;
  // A part first becomes an item of its own in the bag, since Equip joins two items by their keys.
  for (const std::string& partID : box.TuningParts)
    if (const auto part = USER::AddItem(partID, 0, 0)) USER::Inventory().Equip(part->Key(), item.Key());
}

void DropItemBox::Remove() {
  if (Dialog) Dialog->RemovePooly();
  // The same condition as in OnDrop, where the icon was added.
  if (UIItemMinimap* const minimap = UIItemMinimap::Inst(); minimap && UserData->IsLost) minimap->DelIcon(*this);
  BaseDropItem::Remove();
}

// This setter and the next three write to the saved record, and each returns the box so that calls
// can be chained.
DropItemBox* DropItemBox::SetCount(int count) {
  Data().Count = count;
  return this;
}

DropItemBox* DropItemBox::SetDurability(float durability) {
  Data().SetDurability(durability);
  return this;
}

DropItemBox* DropItemBox::SetMagazine(int magazine) {
  Data().Magazine = magazine;
  return this;
}

DropItemBox* DropItemBox::SetKey(int64_t key) {
  UserData->Key = key;
  return this;
}

DropItemBox* DropItemBox::SetUseDropSound(bool use) {
  UseDropSound = use;
  return this;
}

// Layer and order go to the group, so the sprites of the gun keep their order among themselves.
void DropItemBox::SetSortingLayer(int layer) { SG->SortingLayer = layer; }
void DropItemBox::SetSortingOrder(int order) { SG->SortingOrder = order; }

// GunShadow is left out: it is hidden during the flight, and this would overwrite the faint alpha
// that SetShadow gave it.
void DropItemBox::SetAlpha(float alpha) {
  Gun->SetAlpha(alpha);
  UIIcon->Tint.a = alpha;
}
