/*
 * Finds workbench rows through one index by type and another by product, and turns their material
 * columns into counts for making or taking apart. What can be made now depends on the player's
 * items and on the unlocked condition, which comes from an NPC's grade or a story step.
 */
#include "data/production/ProductionInfo.h"

#include <algorithm>

#include "data/GameType.h"
#include "data/Hooks.h"
#include "data/production/MakeCount.h"

TABLE(ProductionInfo);

namespace {

const RowIndex byType(&ProductionInfo::ProductTypeID);
const RowIndex byProduct(&ProductionInfo::ProductItemID);

}  // namespace

PRODUCTION_INFO::List PRODUCTION_INFO::GetByType(std::string_view productTypeID) {
  // This is a copy, so filtering and sorting leave the index as it is.
  List list = byType[productTypeID];
  std::erase_if(list, [](const ProductionInfo* data) { return data->IsOnlyDisassemble; });
  // A stable sort keeps rows of equal display order in the order of the index.
  std::ranges::stable_sort(list, {}, [](const ProductionInfo* data) { return data->DisplayOrder(); });
  return list;
}

// If several rows make the same item, the first one decides what comes back. Rows that serve only
// for disassembly count here, too.
const ProductionInfo* PRODUCTION_INFO::GetDisassemble(std::string_view itemID) { return byProduct.First(itemID); }

ItemCounts PRODUCTION_INFO::GetMaterials(const ProductionInfo& data, bool isDisassemble, int multiplier) {
  ItemCounts materials;
  for (const auto& material : data.Material)
    SetCount(materials, material.ItemID(),
             multiplier * (isDisassemble ? material.DisassembleCount() : material.ItemCount()));
  return materials;
}

int PRODUCTION_INFO::GetMakeCount(const ProductionInfo& data) { return MakeCountOf(GetMaterials(data, false, 1)); }

PRODUCTION_INFO::List PRODUCTION_INFO::GetMakeProductList() {
  List list;
  const eProductCondition condition = GameUtil::GetProductCondition();
  for (const ProductionInfo& data : Rows())
    if (!IsConsumables(&data) && !data.IsOnlyDisassemble && data.ProductCondition <= condition &&
        GetMakeCount(data) > 0)
      list.push_back(&data);
  return list;
}

eProductCondition GameUtil::GetProductCondition() {
  const auto grade = Hooks::NPCGrade(GameType::NPC_PRODUCT, false);
  if (!grade) return eProductCondition::None;
  // The grade is cast directly, so the values 2 to 4 of the enum must stand for the same grades.
  // Other grades fall through to the story step, while a missing grade has already given `None`.
  if (*grade >= 2 && *grade <= 4) return eProductCondition{*grade};
  return Hooks::ConfirmStoryStep("Join_4001", eStoryStepState::End) ? eProductCondition::NPC : eProductCondition::None;
}
