/*
 * Places and dresses map icons, which either follow an object or stay at a spot. The Set overloads
 * build on one another: each goes through FixAt and so starts fixed, and those for squad members
 * and monsters then clear isFixedPos_. UpdateIcon puts the icon at its map point and lets the fog
 * decide whether it is seen. The pin icon shares FixAt and adds a number or a picture, and a tap.
 */
#include "hud/minimap/UIItemMinimapIcon.h"

#include "core/object/SceneObjects.h"
#include "data/GameColor.h"
#include "data/monsters/MonsterInfo.h"
#include "data/npcs/NPCInfo.h"
#include "data/texts/SpriteInfo.h"
#include "engine/motion/TweenAnimation.h"
#include "engine/ui/Label.h"
#include "engine/ui/UiImage.h"
#include "save/records/UserMapMarks.h"
#include "units/enemy/EnemyChar.h"
#include "world/fog/FogManager.h"
#include "world/npcs/NPC.h"

COMPONENT(UIItemMinimapIcon);
COMPONENT(UIItemPinMinimapIcon);

namespace {

constexpr float IconScale = 2.f / 3;
constexpr std::string_view MemberSprite = "UI_Minimap_Icon_1", InjuredSprite = "UI_Minimap_Icon_Help";
constexpr Color LeaderColor = Color::Hex(0xFFC000), MemberColor = Color::Hex(0x00B050);

}  // namespace

void UIItemMinimapIcon::OnPlace() {
  MyRect = &Host().GetOrAdd<UiRect>();
  if (!Icon) Icon = Get<UiImage>();
}

// An icon whose object has gone falls back to the last fixed place.
Vec3 UIItemMinimapIcon::WorldPos() const { return isFixedPos_ || !Obj ? fixedPos_ : Obj->Trans().Position(); }

void UIItemMinimapIcon::FixAt(Vec3 pos, bool alwaysShow) {
  fixedPos_ = pos;
  isFixedPos_ = true;
  AlwaysShow = alwaysShow;
  // Icons go back to a pool and are used again, so an old offset must not stay. A caller has to
  // give its own offset after Set.
  uiOffset_ = {};
}

void UIItemMinimapIcon::Set(Vec3 pos, std::string_view sprite, bool alwaysShow) {
  FixAt(pos, alwaysShow);
  SPRITE_INFO::SetSprite(Icon, sprite, true);
  // Scale, tint and pivot are reset here too, so special values have to follow this call, as the
  // overloads below do.
  SetScale();
  SetIconColor({});
  SetPivot({0.5f, 0.5f});
}

void UIItemMinimapIcon::Set(BaseObject& obj, const Object* node, std::string_view sprite, bool alwaysShow) {
  Obj = &obj;
  // The node gives only the starting place. The icon stays fixed there unless isFixedPos_ is
  // cleared afterwards.
  Set((node ? *node : obj.Trans()).Position(), sprite, alwaysShow);
}

void UIItemMinimapIcon::Set(BaseChar& member) {
  Set(member, MemberSprite);
  UpdateTeamIcon(member);
}

void UIItemMinimapIcon::Set(EnemyChar& monster) {
  Set(monster, monster.MonsterData->MapIcon());
  // The call above has fixed the icon where the monster stood; this lets it follow.
  isFixedPos_ = false;
  SetIconColor(GameColor::Red);
}

void UIItemMinimapIcon::Set(NPC& npc) {
  Set(npc, npc.Data->NPCMapIcon());
  SetScale(npc.Data->MapIconScale);
}

void UIItemMinimapIcon::SetScale(float scale) { Host().LocalScale(IconScale * scale); }
void UIItemMinimapIcon::SetIconColor(Color color) { Icon->Tint = color; }
void UIItemMinimapIcon::SetPivot(Vec2 pivot) { MyRect->Pivot(pivot); }

void UIItemMinimapIcon::UpdateTeamIcon(BaseChar& member) {
  isFixedPos_ = false;
  SPRITE_INFO::SetSprite(Icon, member.IsInjury() ? InjuredSprite : MemberSprite, true);
  // Injury is tested first, so a hurt leader gets the injury colour and not the leader's.
  SetIconColor(member.IsInjury()   ? GameColor::GetInjury(member.InjuryType)
               : member.IsLeader() ? LeaderColor
                                   : MemberColor);
}

void UIItemMinimapIcon::UpdateIcon(Vec2 imagePoint) {
  MyRect->AnchoredPosition(imagePoint + uiOffset_);
  // AlwaysShow skips the fog test, and without a fog manager the icon is shown as well.
  SetShow(AlwaysShow || !FogManager::IsValid() || !FogManager::Inst().IsFog(WorldPos()));
}

void UIItemMinimapIcon::SetShow(bool show) { Util::SetActive(this, show); }

void UIItemMinimapIcon::Remove() {
  Obj = nullptr;
  // This also clears AlwaysShow and the offset before the object goes back to the pool.
  FixAt({}, false);
  ObjectPool::Despawn(&Host());
}

void UIItemPinMinimapIcon::Set(Saved<UserPin> pin, std::function<void(UIItemPinMinimapIcon&)> callback) {
  Data = std::move(pin);
  ClickCallback = std::move(callback);
  // Index counts from 0 and the label from 1, so Index 0 is written as 1.
  Num->Text = std::to_string(Data->Index + 1);
  // Data and ClickCallback must be set before Drop, which reads them to choose number or picture
  // and whether the icon takes taps.
  Drop(Data->GetPos(), Data->GetColor());
}

void UIItemPinMinimapIcon::SetPinIcon(Vec3 pos, Color color, std::string_view sprite) {
  Data = nullptr;
  ClickCallback = nullptr;
  SPRITE_INFO::SetSprite(PinIcon, sprite);
  Drop(pos, color);
}

void UIItemPinMinimapIcon::Drop(Vec3 pos, Color color) {
  FixAt(pos, true);
  Util::SetActive(Num, Data != nullptr);
  Util::SetActive(PinIcon, Data == nullptr);
  SetIconColor(color);
  Icon->Touchable = ClickCallback != nullptr;  // Otherwise a tap belongs to the map below it.
  PinTween->Restart();
}

void UIItemPinMinimapIcon::OnClick() {
  // The copy keeps the function alive while it runs, since it may lead to a Set or SetPinIcon that
  // replaces the field.
  if (const auto callback = ClickCallback) callback(*this);
}

void UIItemPinMinimapIcon::Remove() {
  Data = nullptr;
  UIItemMinimapIcon::Remove();
}
