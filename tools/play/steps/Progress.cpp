/*
 * Adds script steps that write straight into the player's save: members, items, levels, story
 * steps and lessons. Their order in a script matters, since `Level` reaches only those who are in
 * the squad when it runs.
 */
#include <stdexcept>

#include "combat/rules/Squad.h"
#include "data/story/HelpInfo.h"
#include "save/facade/USER.h"
#include "tools/play/Script.h"

// What the player has achieved before the world begins.
namespace {

using Step = Script::Step;
using Words = const Script::Words&;

void Join(Script&, Words w) {
  for (size_t i = 0; i < w.Count(); ++i) {
    const Saved<UserChar> newcomer = GameUtil::UnlockChar(w.Text(i));
    if (!newcomer) throw std::runtime_error("there is nobody called " + w.Text(i));
    // Slot 0 means no place in the squad yet. With three members the newcomer gets slot 4, and
    // whoever has a slot keeps it.
    if (newcomer->TeamSlot == 0) newcomer->TeamSlot = static_cast<int>(USER::GetTeams().size()) + 1;
  }
}

void Give(Script&, Words w) {
  if (USER::AddItem(w.Text(0), w.Whole(1, 1), 0, 0).empty()) throw std::runtime_error("that can't be given");
}

void Equip(Script&, Words w) {
  const auto item = USER::AddItem(w.Text(1), 0, 0);
  if (!item) throw std::runtime_error("that can't be given");
  // Goes by the key of the item just added and not by its id, so that this very one is equipped.
  USER::Inventory().Equip(item->Key(), w.Text(0), w.Whole(2, 0));
}

void Level(Script&, Words w) {
  for (const auto& member : USER::GetTeams()) member->SetLevel(w.Whole(0, 1));
}

void Done(Script&, Words w) {
  for (size_t i = 0; i < w.Count(); ++i) USER::SaveStoryStep(w.Text(i), eStoryStepState::End);
}

void Taught(Script&, Words) {
  // Walks the enum's own list of names, so a type added to it is marked as well. The help pages
  // have a list of their own in the save.
  for (const auto& lesson : NamesOf(eTutorialType{}).Members())
    USER::Tutorial().Check(static_cast<eTutorialType>(lesson.Number));
  for (const HelpInfo& page : HELP_INFO::Rows()) USER::Data().HelpCheckList.push_back(page.HelpID());
}

const Step steps[] = {
    {"join CHAR...", "takes them into the squad", Join},
    {"give ITEM [COUNT]", "puts it into the inventory", Give},
    {"equip CHAR ITEM [SLOT]", "gives it to be worn or held", Equip},
    {"level LEVEL", "of the whole squad", Level},
    {"done STEP...", "ends these missions or steps of the story", Done},
    {"taught", "marks all first-time lessons as given: healed, map found, camp found", Taught},
};

}  // namespace
