/*
 * Shows a container's rewards as rows and moves them into the bag, one by one or all together. Row
 * and reward share an index, so both are removed together and the later rows are renumbered.
 * Taking only lowers the counts; removal is a separate step, and removing the last row closes the
 * list, which lets go of the container and then tells the opener.
 */
#include "hud/popups/UIPopupGathering.h"

#include "combat/rules/Inventory.h"
#include "core/object/ObjectPool.h"
#include "data/items/ItemInfo.h"
#include "engine/ui/Button.h"
#include "hud/popups/UIItemGathering.h"
#include "presentation/sound/SoundManager.h"
#include "presentation/windows/UIWindowManager.h"
#include "save/records/UserSpawn.h"
#include "world/finds/GatheringObject.h"

COMPONENT(UIPopupGathering);

namespace {

constexpr Vec2 Place{250, 30};

void PlayTakeSound() { SoundManager::Inst().PlaySound("S_UI_TAKE_ITEM"); }

}  // namespace

UIPopupGathering* UIPopupGathering::Show(GatheringObject& obj, std::function<void()> onClose) {
  if (inst_) return inst_;
  UIPopupGathering* const popup = ObjectPool::Spawn<UIPopupGathering>(UIWindowManager::Inst().UIPopup.Get());
  if (!popup) return nullptr;
  popup->Init();
  popup->MyRect()->AnchoredPosition(Place);
  popup->Set(obj);
  popup->OnClose = std::move(onClose);
  return inst_ = popup;
}

RewardList& UIPopupGathering::Rewards() const { return LinkedObj->UserData->Items; }

void UIPopupGathering::Set(GatheringObject& obj) {
  Items.clear();
  LinkedObj = &obj;
  for (const RewardItemData& reward : Rewards()) {
    UIItemGathering* const row = ObjectPool::Spawn<UIItemGathering>(&ItemNode->Host());
    // If the pool runs out there are fewer rows than rewards, which is why Take checks the index
    // against Items before it redraws a row.
    if (!row) break;
    row->Set(reward, static_cast<int>(Items.size()), Bind(this, &UIPopupGathering::OnPickUp));
    Items.emplace_back(row);
  }
  MyRect()->RebuildLayout();
}

// This moves as much of a reward into the bag as fits, and answers how much that was. The rest stays in the container;
// a reward that was taken whole is left for the caller to remove.
int UIPopupGathering::Take(int index) {
  RewardItemData& reward = Rewards()[index];
  const int taken = GameUtil::ConfirmInventorySlot(reward.ID, reward.Count, reward.Quality);
  if (taken <= 0) return 0;
  // If 30 lie here and 20 fit, the container keeps 10 and its row is redrawn with that count.
  reward.Count -= taken;
  if (reward.Count > 0 && index < std::ssize(Items)) Items[index]->Show(reward);
  GameUtil::AddItem(reward.ID, taken, reward.Quality, reward.Upgrade);
  return taken;
}

void UIPopupGathering::OnPickUp(int index) {
  if (!LinkedObj || index >= std::ssize(Rewards())) return;
  if (Take(index) > 0) PlayTakeSound();
  // Take never erases the entry, so the index still holds. What is left also tells a full bag from
  // a finished reward, even when nothing could be taken.
  const RewardItemData& left = Rewards()[index];
  if (left.Count > 0)
    GameUtil::NoticeNotEnought(ITEM_INFO::GetItemType(left.ID));
  else
    RemoveItems(index);
}

void UIPopupGathering::OnPickUpAll() {
  if (!LinkedObj) return;
  if (Rewards().empty()) return RemovePooly();
  // The popup forgets its container when the last row goes.
  const Saved<UserSpawnGatheringObj> record = LinkedObj->UserData;
  // The record is held by the local above, so this reference outlives the popup's hold on the
  // container.
  const RewardList& rewards = record->Items;
  const auto count = static_cast<int>(rewards.size());
  int taken = 0;
  for (int i = 0; i < count; ++i) taken += Take(i);
  // Going backwards keeps the lower indices right: with the first and third of three rewards used
  // up, 2 goes and then 0, and the second one remains.
  for (int i = count - 1; i >= 0; --i)
    if (rewards[i].Count <= 0) RemoveItems(i);
  if (!rewards.empty())
    GameUtil::NoticeNotEnought(rewards.size() == 1 ? ITEM_INFO::GetItemType(rewards.front().ID) : eItemType::None);
  if (taken > 0) PlayTakeSound();
}

void UIPopupGathering::RemoveItems(int index) {
  if (!LinkedObj) return;
  LinkedObj->RemoveItem(index);
  if (index >= 0 && index < std::ssize(Items)) {
    Items[index]->Remove();
    Items.erase(Items.begin() + index);
  }
  MyRect()->RebuildLayout();
  // Rows behind the removed one move up, so row 2 becomes 1 when row 1 goes. With its old index a
  // click would reach the wrong reward.
  for (int i = 0; i < std::ssize(Items); ++i) Items[i]->Index = i;
  if (Items.empty()) RemovePooly();
}

void UIPopupGathering::RemovePooly() {
  // The link is cut before anything else, so a further removal or pick-up finds no container and
  // returns.
  if (GatheringObject* const obj = std::exchange(LinkedObj, nullptr); obj && obj->IsEmpty()) obj->Clear();
  for (UIItemGathering* const row : std::exchange(Items, {}))
    if (row) row->Remove();
  BaseUI::RemovePooly();
  inst_ = nullptr;
  // The callback runs last, when inst_ is already null, so that it can open another list.
  if (const auto onClose = std::exchange(OnClose, nullptr)) onClose();
}
