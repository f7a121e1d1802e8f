// Steps for the lists of items, whose cells all have the same name.
#include "save/items/UserItemData.h"
#include "screens/inventory/LayoutItemInventory.h"
#include "tools/play/Script.h"

namespace {

const Script::Step cell("cell ITEM [PLACE]", "taps the first cell that shows it, or the first below that control",
                        [](Script& script, const Script::Words& words) {
                          // Without PLACE, the search begins at the control named "side".
                          const Object* const list = Play::Find(words.Count() > 1 ? words.Text(1) : "side");
                          if (!list) throw std::runtime_error("no list of items is shown");
                          // Cells are told apart by the item they show. Those without data are
                          // passed over, and the first match is tapped and ends the step, so
                          // whoever gets past the loop has found none.
                          for (const auto* const shown : list->GetAllBelow<LayoutItemInventory>(false))
                            if (shown->Data && shown->Data->ID == words.Text(0)) return script.Game.Tap(*shown);
                          throw std::runtime_error("no cell shows " + words.Text(0));
                        });

}  // namespace
