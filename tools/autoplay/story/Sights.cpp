/*
 * Notes which windows, foe behaviours and scenes a playthrough reaches, and lists those it hasn't.
 * `Watch` adds the names of live windows and the AI names of fighting foes to `seen_`. `Missed`
 * gathers all the names there could be from the game's tables and takes away the seen ones.
 */
#include "tools/autoplay/story/Sights.h"

#include "data/monsters/MonsterInfo.h"
#include "flow/world/WorldMain.h"
#include "presentation/windows/UIWindowManager.h"
#include "presentation/windows/WindowType.h"
#include "save/facade/USER.h"
#include "tools/autoplay/body/See.h"
#include "units/enemy/EnemyChar.h"

namespace Autoplay {

void Sights::Watch() {
  if (!UIWindowManager::IsValid()) return;
  for (const UIWindowData& window : UIWindowManager::Inst().DataList)
    if (window.Instance && window.Instance->Live()) seen_.insert(window.WindowName);
  if (!WorldMain::IsValid()) return;
  for (const EnemyChar* const foe : See::Foes())
    if (foe->CurState == BaseChar::eState::Battle) seen_.insert(foe->MonsterData->MonterAI());
}

std::vector<std::string> Sights::Missed() const {
  std::set<std::string> all;
  for (const WindowType::Group& group : WindowType::WinGroups)
    for (const std::string_view window : group.Windows) all.emplace(window);
  for (const MonsterInfo& row : MONSTER_INFO::Rows())
    if (GameUtil::IsEnemy(row.MonsterCamp)) all.insert(row.MonterAI());
  // `Watch` doesn't gather scenes. The save tells which are done, so this part of the answer
  // depends on the save that is loaded now.
  for (const auto& scene : NamesOf(eEventType{}).Members())
    if (const auto type = static_cast<eEventType>(scene.Number); !USER::Event().IsDone(type)) all.emplace(NameOf(type));
  std::vector<std::string> missed;
  // Both ranges have to be sorted for this, which `std::set` sees to.
  std::ranges::set_difference(all, seen_, std::back_inserter(missed));
  return missed;
}

}  // namespace Autoplay
