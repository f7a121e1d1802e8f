#include "combat/character/Shield.h"

#include "combat/character/BaseChar.h"
#include "combat/projectiles/Projectile.h"
#include "data/items/ItemInfo.h"
#include "data/weapons/ShieldInfo.h"
#include "engine/physics/Trigger.h"
#include "engine/scene/ComponentClass.h"

COMPONENT(Shield);

Shield* Shield::Create(BaseChar* owner, Object* node) {
  Shield* const shield = ObjectPool::Spawn<Shield>(node);
  if (shield) shield->Set(owner);
  return shield;
}

void Shield::Set(BaseChar* owner) {
  Owner = owner;
  if (!Col) Col = Get<Trigger>();
  Col->Enabled(true);
}

bool Shield::SetData(const ItemInfo* data) {
  if (std::exchange(ItemData, data) == data) return false;
  UpdateSize();
  return true;
}

// The row describes a shield that is held to the right, but figures are drawn facing left.
void Shield::UpdateSize() {
  const ShieldInfo* const area = ItemData ? SHIELD_INFO::Get(ItemData->ItemID()) : nullptr;
  if (!area) return;
  Col->Box({-area->Center.x, area->Center.y}, area->Size);
  Bottom->LocalPosition({0, -area->Size.y / 2});
}

void Shield::OnBroken() { Col->Enabled(false); }

void Shield::Remove() {
  Owner = nullptr;
  ItemData = nullptr;
  ObjectPool::Despawn(&Host());
}

// Whoever is down keeps the shield on the arm, but holds it against nothing.
bool Shield::IsBlock(Vec2 bulletDir) const {
  return Owner && Owner->IsValid() && Owner->IsLive() && Dot(bulletDir, Owner->GetAtkDir()) < 0 && Owner->IsBlock();
}

// Blasts go round a shield, and blows are tested against it by the hit box that they reach.
void Shield::OnTriggerEnter(Trigger&, Trigger& other) {
  Projectile* const p = Projectile::Of(other);
  if (!p || !Owner || Owner->IsInvincible() || p->Camp() == Owner->Camp()) return;
  if (!p->IsExplosion() && !p->IsMelee() && IsBlock(p->Dir)) Owner->OnBlock(p);
}
