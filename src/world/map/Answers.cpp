#include "presentation/effects/WeatherEffects.h"
#include "save/Hooks.h"
#include "world/map/BgManager.h"
#include "world/npcs/NPC.h"

// What earlier folders ask about the map. Outside the world there is none, and asking doesn't make one.

namespace {

const BgManager* Map() { return BgManager::IsValid() ? &BgManager::Inst() : nullptr; }

const auto isInside = Hooks::IsInside = [] { return Map() && Map()->IsInside(); };
const auto zoneID = Hooks::ZoneID = [] { return Map() ? Map()->ZoneID() : std::string(); };
const auto curMapID = Hooks::CurMapID = [] { return Map() ? Map()->CurMapID : std::string(); };
const auto weather =
    Hooks::Weather = [] { return WeatherEffects::IsValid() ? WeatherEffects::Inst().Cur() : eWeather::None; };

const auto findNPC = Hooks::FindNPC = [](std::string_view npcID) -> std::optional<Hooks::Standing> {
  const NPC* const npc = Map() ? Map()->GetNPC(npcID) : nullptr;
  if (!npc) return std::nullopt;
  return Hooks::Standing{npc->Trans().Position(), npc->IsFlip};
};

}  // namespace
