/*
 * Shows one item on the main card and, on a second card, what the current member has in its place.
 * Each way of showing an item resets the window first, then chooses the members, fills the main
 * card and compares. That order matters, because CurChar reads the chosen toggle and both the card
 * and the comparison depend on CurChar. PrevDatas is a stack of earlier cards: opening pushes, and
 * Close steps back through it before the window really closes.
 */
#include "screens/inventory/UIWindowItemInfo.h"

#include "combat/registry/CharManager.h"
#include "data/items/ItemInfo.h"
#include "data/items/ItemRules.h"
#include "presentation/windows/UIWindowManager.h"
#include "save/facade/USER.h"
#include "screens/inventory/UIWindowInventory.h"
#include "screens/inventory/card/UIItemItemInfo.h"
#include "screens/inventory/card/UIItemItemInfoTeam.h"
#include "screens/inventory/panels/UIItemInventoryChar.h"
#include "screens/inventory/panels/UIItemInventoryWeapon.h"
#include "units/squad/TeamChar.h"

COMPONENT(UIWindowItemInfo);

namespace {

// A part is looked for on the weapon in the member's current slot, other gear by its type.
bool HasTheLike(const TeamChar& member, const ItemInfo& data) {
  return ITEM_INFO::IsTuningParts(data) ? member.IsEquipedPart(data.ItemSubType, member.GetCurWeaponSlot())
                                        : member.IsEquiped(data.ItemType, 0);
}

}  // namespace

const ItemInfo* UIWindowItemInfo::ItemData() const { return MainItemInfo->ItemData(); }

Saved<UserItemData> UIWindowItemInfo::UserData() const { return MainItemInfo->UserData(); }

int UIWindowItemInfo::Quality() const { return UserData() ? UserData()->Quality() : 0; }

bool UIWindowItemInfo::IsOverInventory() const { return InventoryWin && InventoryWin->IsShow(); }

// The inventory's member comes first, then the one whose toggle is on here, then the leader. The
// answer is null if there is no leader either.
Saved<UserChar> UIWindowItemInfo::CurChar() const {
  if (IsOverInventory()) return InventoryWin->Char->Data;
  for (const UIItemItemInfoTeam* const entry : Teams)
    if (entry->MyToggle->On() && entry->MyChar) return entry->MyChar->UserCharData;
  const TeamChar* const leader = CharManager::LeaderInst();
  return leader ? leader->UserCharData : nullptr;
}

std::string UIWindowItemInfo::CurCharID() const { return CurChar() ? CurChar()->CharID : ""; }

Saved<UserItemData> UIWindowItemInfo::CurWeapon() const {
  if (IsOverInventory()) return InventoryWin->Weapon->CurItem();
  const Saved<UserChar> c = CurChar();
  return c ? USER::Inventory().GetWeapon(c->CharID, c->WeaponSlot) : nullptr;
}

// Rounds are never owned one by one. They are in use when the weapon is loaded with them.
bool UIWindowItemInfo::IsEquiped() const {
  if (UserData()) return UserData()->IsEquiped();
  return ItemData() && ITEM_INFO::IsBullet(*ItemData()) && CurWeapon() &&
         CurWeapon()->BulletID() == ItemData()->ItemID();
}

// ---- Opening and closing

void UIWindowItemInfo::Show(const Saved<UserItemData>& item, bool checkPrev) {
  const Saved<UserItemData> shown = item;  // The caller's handle may lie in a card that is about to be emptied.
  // This has to come before ResetUI, which sets ShowBtn and ShowCompare back and would lose the
  // old card's values.
  OnPushPrevData(checkPrev);
  ResetUI();
  const ItemInfo* const data = shown ? shown->Data() : nullptr;
  UpdateTeams(data);
  // Without item data there is nothing to show. An open window goes back to the card just pushed,
  // and a closed one stays closed.
  if (!data) return IsShow() ? Close() : void();
  UIWindow::Show();
  MainItemInfo->SetData(CurChar(), shown);
  Compare(data, shown);
  UpdateBtn();
  RebuildLayoutGroups();
}

void UIWindowItemInfo::Show(std::string_view itemID, int count, int quality, int upgrade, bool showBtn,
                            bool showCompare, bool checkPrev) {
  OnPushPrevData(checkPrev);
  ResetUI();
  ShowBtn = showBtn;
  ShowCompare = showCompare;
  UpdateTeams(ITEM_INFO::Get(itemID));
  // Here the card itself tells whether the ID led to an item, and a failure is handled as above.
  if (!MainItemInfo->SetData(CurChar(), itemID, count, quality, upgrade)) return IsShow() ? Close() : void();
  CompareItemInfo->Host().Active(false);  // Choosing a member has compared the card that was there before.
  if (showCompare) Compare(ItemData());
  if (showBtn) UpdateBtn();
  UIWindow::Show();
  RebuildLayoutGroups();
}

void UIWindowItemInfo::Show(const ShopItemInfo& data) {
  ResetUI();
  MainItemInfo->SetShop(data);
  UIWindow::Show();
}

// If card A opened card B, the first call brings A back and the second one closes the window.
void UIWindowItemInfo::Close() {
  if (PrevDatas.empty()) {
    ResetUI();
    MainItemInfo->ResetUI();
    return UIWindow::Close();
  }
  const PrevData prev = std::move(PrevDatas.back());
  // The entry leaves the stack before it is shown. Should its item have no data any more, Show
  // calls Close again, which then goes on to the entry before it.
  PrevDatas.pop_back();
  // The last argument is false, so that going back pushes nothing. Otherwise two cards would lead
  // to each other without end.
  if (prev.IsUser())
    Show(prev.UserData, false);
  else
    Show(prev.ItemID, prev.Count, prev.Quality, prev.Upgrade, prev.ShowBtn, prev.ShowCompare, false);
}

void UIWindowItemInfo::OnPushPrevData(bool check) {
  const UIItemItemInfo& card = *MainItemInfo;
  // An empty card isn't worth returning to and isn't pushed.
  if (check && card.ItemData())
    PrevDatas.push_back({card.UserData(), card.ItemData()->ItemID(), card.StackCount, card.Quality, card.Upgrade,
                         ShowBtn, ShowCompare});
}

void UIWindowItemInfo::ResetUI() {
  CompareItemInfo->Host().Active(false);
  // The inventory is looked up at every reset and may be null, which IsOverInventory allows for.
  InventoryWin = UIWindowManager::Find<UIWindowInventory>();
  ShowBtn = ShowCompare = true;
  ResetBtn();
  ResetTeams();
}

// ---- Comparing

void UIWindowItemInfo::Compare(const ItemInfo* data, const Saved<UserItemData>& item) {
  CompareItemInfo->Host().Active(false);
  if (!data || !GameUtil::IsGear(data->ItemType)) return;
  if (ITEM_INFO::IsBullet(*data)) {
    const Saved<UserItemData> weapon = CurWeapon();
    // Rounds are compared with those in the current weapon, unless they are the same kind.
    if (!weapon || weapon->BulletID() == data->ItemID()) return;
    CompareItemInfo->Host().Active(CompareItemInfo->SetData(CurChar(), weapon->BulletID(), 0, 0, 0));
    return MainItemInfo->SetCompare(CurChar(), *data, 0);
  }
  const Saved<UserItemData> rival = Rival(*data);
  // An item that is worn itself would be compared with itself, so the second card stays hidden.
  if (!rival || rival == item) return;
  CompareItemInfo->Host().Active(CompareItemInfo->SetData(CurChar(), rival));
  MainItemInfo->SetCompare(CurChar(), *rival->Data(), rival->Quality());
}

// The answer is what the member has in the place that such an item would take.
Saved<UserItemData> UIWindowItemInfo::Rival(const ItemInfo& data) const {
  const Saved<UserItemData> weapon = CurWeapon();
  if (ITEM_INFO::IsWeapon(data)) return weapon;
  if (ITEM_INFO::IsTuningParts(data))
    return weapon ? USER::Inventory().GetPart(weapon->Key(), GameUtil::GetSlot(data.ItemSubType, eWeaponType::None))
                  : nullptr;
  for (const auto& worn : USER::Inventory().GetItems(CurCharID()))
    if (worn->Type() == data.ItemType) return worn;
  return nullptr;
}

void UIWindowItemInfo::ResetTeams() {
  for (UIItemItemInfoTeam* const entry : Teams) entry->Set(nullptr);
}

// Over the inventory the member is chosen there.
void UIWindowItemInfo::UpdateTeams(const ItemInfo* data) {
  ResetTeams();
  if (!data || IsOverInventory()) return;
  size_t listed = 0, chosen = 0;
  for (TeamChar* const member : CharManager::Inst().Teams) {
    // Members with nothing to compare are left out, and so are those for whom no entry is left.
    if (listed == Teams.size() || !HasTheLike(*member, *data)) continue;
    // The member chosen on an earlier card stays chosen if he is listed. Otherwise it is the first
    // one.
    if (member->CharID() == LastSelectedTeamID) chosen = listed;
    Teams[listed++]->Set(member);
  }
  OnTeam(static_cast<int>(chosen));
}

void UIWindowItemInfo::OnTeam(int index) {
  // All toggles go off first, so that turning one on is a change even if it was on before. That
  // change runs OnTeam(Toggle&), which compares.
  for (UIItemItemInfoTeam* const entry : Teams) entry->MyToggle->On(false);
  const UIItemItemInfoTeam* const entry = Extension::GetAt(Teams, index);
  if (!entry) return;
  entry->MyToggle->On(true);
  if (entry->MyChar) LastSelectedTeamID = entry->MyChar->CharID();
}

void UIWindowItemInfo::OnTeam(Toggle& toggle) {
  const UIItemItemInfoTeam* const entry = toggle.Host().GetAbove<UIItemItemInfoTeam>();
  // The toggle going off, one that isn't running and an entry without a member don't change the
  // comparison.
  if (!toggle.On() || !toggle.Running() || !entry || !entry->MyChar) return;
  Compare(ItemData());
  LastSelectedTeamID = entry->MyChar->CharID();
}
