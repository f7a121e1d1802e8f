#pragma once

#include <functional>
#include <vector>

#include "engine/scene/ComponentClass.h"
#include "presentation/windows/BaseUI.h"

class Button;
class GatheringObject;
class UIItemGathering;
struct RewardItemData;

// The list of what lies in an opened container. What the player takes leaves the container's record in the save, and
// the list closes with the last of it.
class UIPopupGathering : public BaseUI {
 public:
  Ref<UiRect> ItemNode;
  Ref<Button> TakeAll;
  FIELDS(ItemNode, TakeAll)
  OPERATIONS(OnPickUpAll)
  LifeRef<GatheringObject> LinkedObj;
  std::vector<LifeRef<UIItemGathering>> Items;  // They stand in the order of the container's rewards.
  std::function<void()> OnClose;

  static UIPopupGathering* Inst() { return inst_; }  // It is null while no list is open.
  // A list that is open already stays as it is, and is the answer.
  static UIPopupGathering* Show(GatheringObject& obj, std::function<void()> onClose);

  void Set(GatheringObject& obj);
  void OnPickUp(int index);
  void OnPickUpAll();
  void RemoveItems(int index);
  void RemovePooly() override;

 private:
  std::vector<RewardItemData>& Rewards() const;
  int Take(int index);

  inline static LifeRef<UIPopupGathering> inst_;
};
