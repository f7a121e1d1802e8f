#include "hud/dialogs/DropItemDialog.h"

#include "combat/registry/CharManager.h"
#include "core/object/SceneObjects.h"
#include "core/text/Format.h"
#include "core/text/Texts.h"
#include "data/GameColor.h"
#include "data/items/ItemInfo.h"
#include "engine/scene/Time.h"
#include "engine/ui/Label.h"
#include "engine/ui/UiGroup.h"
#include "engine/ui/UiImage.h"
#include "hud/dialogs/TeamDialog.h"
#include "units/squad/TeamChar.h"
#include "world/pickups/DropItemBox.h"

COMPONENT(DropItemDialog);

namespace {

// The highest comes first.
std::vector<Rect> SquadPlates() {
  std::vector<Rect> plates;
  if (!CharManager::IsValid()) return plates;
  for (const TeamChar* const member : CharManager::Inst().Teams)
    if (member && Util::IsActive(member->TeamDialog)) {
      member->TeamDialog->UpdatePos();  // It may not have followed its member yet in this frame.
      plates.push_back(member->TeamDialog->PlaceOnScreen());
    }
  std::ranges::sort(plates, std::greater(), &Rect::y);
  return plates;
}

}  // namespace

DropItemDialog* DropItemDialog::Create(DropItemBox& box) {
  DropItemDialog* const label = Spawn<DropItemDialog>();
  if (!label) return nullptr;
  label->Host().Index(0);  // It lies behind plates and bubbles.
  label->Set(box);
  label->SetActive(false);
  return label;
}

void DropItemDialog::Set(DropItemBox& box) {
  Item = &box;
  UpdateName();
  UpdateIcon();
  SetDialog(&box.Trans(), {0, box.ItemType() == eItemType::Weapon ? 0.35f : 0.5f});
}

void DropItemDialog::UpdateName() {
  const ItemInfo* const data = Item ? Item->Data().ItemData() : nullptr;
  if (!data) return;
  const DropItemBoxData& content = Item->Data();
  const bool stacks = data->IsStack && data->StackMax() > 1;
  const std::string name = ITEM_INFO::GetName(data, content.Quality, content.Upgrade, !stacks);
  Name->Text = stacks ? Extension::GetColorText(Format("{0} x{1}", name, content.Count),
                                                GameColor::GetGrade(data->ItemGrade(), false))
                      : name;
}

void DropItemDialog::UpdateIcon() {
  if (!Item) return;
  Util::SetActive(Icon_Def, !Item->UserData->IsLost);
  Util::SetActive(Icon_Lost, Item->UserData->IsLost);
}

void DropItemDialog::OnUpdate() {
  BaseDialog::OnUpdate();
  const bool isShown = !IsCrowded();
  Get<UiGroup>()->Alpha = isShown ? 1 : 0;
  if (isShown) KeepClearOfOthers();
}

// Loot falls in heaps, and often amid the squad. Each label sinks below the members' plates, and below the labels that
// were placed before it in this frame.
void DropItemDialog::KeepClearOfOthers() {
  static std::vector<Rect> taken;
  static auto frame = Time::Frame();
  if (std::exchange(frame, Time::Frame()) != Time::Frame()) taken = SquadPlates();

  const Rect placed = PlaceOnScreen();
  Rect mine = placed;
  for (const Rect& other : taken)
    if (mine.Overlaps(other)) mine.y = other.y - mine.height - 1;
  taken.insert(std::ranges::upper_bound(taken, mine.y, std::greater(), &Rect::y), mine);
  Host().Position(Host().Position() + Vec2(0, mine.y - placed.y));
}
