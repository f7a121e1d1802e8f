/*
 * Shows a reward in one of three states and pays it out when a claimable one is tapped. The
 * derived classes pass Show what has been earned and claimed, and supply the step that records a
 * claim in their own kind of save record. Show picks the state and Refresh draws it; after a claim
 * OnReward changes the state and draws again.
 */
#include "hud/missions/UIItemReward.h"

#include "combat/rules/Inventory.h"
#include "core/object/SceneObjects.h"
#include "core/text/STRING.h"
#include "data/GameColor.h"
#include "data/items/ItemInfo.h"
#include "data/texts/SpriteInfo.h"
#include "engine/ui/Label.h"
#include "engine/ui/UiImage.h"
#include "presentation/windows/NOTICE.h"
#include "save/records/UserMissionCounter.h"

COMPONENT(UIItemWorldMissionA_Reward);
COMPONENT(UIItemChallenge_Reward);

namespace {

constexpr float SmallestIcon = 42, LargestIcon = 60;

}  // namespace

void UIItemReward::Show(int index, const RewardItemData& reward, bool isEarned, bool isClaimed) {
  const ItemInfo* const item = ITEM_INFO::Get(reward.ID);
  Util::SetActive(this, item);
  if (!item) return;
  Index = index;
  RewardData = reward;
  // Claimed is tested first, so a reward that was taken stays claimed whatever isEarned says.
  State = isClaimed ? eState::Claimed : isEarned ? eState::Claimable : eState::Unearned;
  if (Icon) SPRITE_INFO::SetSprite(Icon, item->Icon(), true, SmallestIcon, LargestIcon);
  if (Grade) {
    Util::SetActive(Grade, ITEM_INFO::IsTuningParts(*item) && !ITEM_INFO::IsBullet(*item));
    Grade->Tint = GameColor::GetGrade(item->ItemGrade(), true);
  }
  if (Count) Count->Text = reward.Count < 2 ? "" : Format("x{0}", reward.Count);
  Refresh();
}

void UIItemReward::Refresh() {
  if (Icon) Icon->Effect.Kind = IsComplete() ? eDrawEffect::Grey : eDrawEffect::None;
  for (Label* const label : {Count.Get(), Desc.Get()})
    if (label) label->Tint = IsComplete() ? GameColor::Gray : Color();
  if (Desc) {
    Desc->Text = IsComplete() ? STRING::Get("TXT_COMPLETE") : IsReward() ? STRING::Get("TXT_UI_WM_05") : UnearnedText();
  }
  Util::SetActive(Blink, IsReward());
}

void UIItemReward::OnClick() {
  if (IsReward()) return Claim();
  GameUtil::ShowItemInfo(RewardData.ID, RewardData.Count, RewardData.Quality, RewardData.Upgrade, false);
}

void UIItemReward::Claim() {
  const auto& [id, count, quality, upgrade] = RewardData;
  // Room for the full count is needed before anything is recorded. With 5 to give and room for 3,
  // the claim stops here and the reward stays claimable.
  if (GameUtil::ConfirmInventorySlot(id, count, quality) < count)
    return GameUtil::NoticeNotEnought(ITEM_INFO::Get(id)->ItemType);
  // The claim is recorded before the item is added, and a refused record ends it here, so the same
  // reward is not paid twice.
  if (!RecordClaim()) return;
  GameUtil::AddItem(id, count, quality, upgrade);
  const std::string name = ITEM_INFO::GetName(id, quality, upgrade, true);
  NOTICE::Show(count > 1 ? Format("{0} x{1}", name, count) : name);
  OnReward();
}

void UIItemReward::OnReward() {
  State = eState::Claimed;
  Refresh();
}

void UIItemWorldMissionA_Reward::Set(Saved<UserWorldMission> userData, int index, const RewardItemData& reward,
                                     double ratio, double curRatio) {
  UserData = std::move(userData);
  Ratio = ratio;
  // UserData and Ratio must be set before this call, because Show ends in Refresh, which may ask
  // UnearnedText for the share. A Ratio of 0.25 reads as 25%.
  Show(index, reward, ratio <= curRatio, UserData->IsCompleteReward(index));
}

bool UIItemWorldMissionA_Reward::RecordClaim() { return UserData->Reward(Index); }
std::string UIItemWorldMissionA_Reward::UnearnedText() const { return Format("{0:F0}%", Ratio * 100); }

void UIItemChallenge_Reward::Set(Saved<UserChallenge> userData, int index, const RewardItemData& reward) {
  UserData = std::move(userData);
  Show(index, reward, UserData->IsDone, UserData->IsCompleteReward(index));
}

bool UIItemChallenge_Reward::RecordClaim() { return UserData->Reward(Index); }
