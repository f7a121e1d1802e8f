/*
 * Caches atlases by name in `Infos` and looks up sprites in them. Sprite requests go through
 * `LoadAtlas`, which calls back before it returns; only `LoadAtlases` puts its callback off to the
 * next frame. Unloading drops both the entry here and what `Atlas` itself remembers, so the next
 * request loads afresh.
 */
#include "presentation/sprites/AtlasManager.h"

#include <algorithm>

#include "data/Hooks.h"
#include "engine/base/Log.h"
#include "engine/scene/ComponentClass.h"

COMPONENT(AtlasManager);

namespace {

// Initialising this constant sets the hook before the manager is needed. Returning `loaded` works
// only because the callback has run by the time `LoadSpriteAsync` returns.
[[maybe_unused]] const auto loadSprite = Hooks::LoadSprite = [](std::string_view atlas, std::string_view name) {
  std::shared_ptr<const Sprite> loaded;
  AtlasManager::Inst().LoadSpriteAsync(atlas, name, [&](const auto& sprite) { loaded = sprite; });
  return loaded;
};

Routine NextFrameThen(std::function<void()> callback) {
  co_await NextFrame();
  if (callback) callback();
}

}  // namespace

void AtlasManager::LoadAtlas(std::string_view atlasName, const AtlasCallback& callback) {
  auto info = Infos.find(atlasName);
  if (info == Infos.end()) {
    const std::string name(atlasName);
    // A failed load is stored too, as null, so a missing atlas is looked for and logged once, not
    // at each request.
    info = Infos.emplace(name, LoadedAtlasInfo{name, Atlas::Load(name)}).first;
    if (!info->second.Atlas) Log::Error("no atlas " + name);
  }
  // This copy keeps the atlas alive even if the callback unloads it.
  const auto atlas = info->second.Atlas;
  if (callback) callback(atlas);
}

void AtlasManager::LoadSpriteAsync(std::string_view atlasName, std::string_view spriteName,
                                   const SpriteCallback& callback) {
  LoadAtlas(atlasName, [&](const auto& atlas) {
    const auto sprite = atlas ? atlas->Find(spriteName) : nullptr;
    // A missing atlas has been logged by `LoadAtlas`, so just the missing sprite is reported here.
    // The callback gets null in both cases.
    if (atlas && !sprite) Log::Error("no sprite " + atlas->Name() + "/" + std::string(spriteName));
    callback(sprite);
  });
}

void AtlasManager::LoadAtlases(const std::vector<std::string>& atlasNames, std::function<void()> callback) {
  for (const std::string& name : atlasNames) LoadAtlas(name);
  StartRoutine(NextFrameThen(std::move(callback)));
}

bool AtlasManager::HasAtlas(std::string_view name) const {
  const auto info = Infos.find(name);
  // An entry may stand for a failed load, so finding the name isn't enough.
  return info != Infos.end() && info->second.Atlas;
}

void AtlasManager::Unload(std::initializer_list<std::string_view> names) {
  UnloadIf([names](const std::string& loaded) {
    // Part of a name is enough: "Icon" would also unload "IconSmall".
    return std::ranges::any_of(names, [&](std::string_view name) { return loaded.find(name) != loaded.npos; });
  });
}

void AtlasManager::UnloadAll() {
  UnloadIf([](const std::string&) { return true; });
}

void AtlasManager::UnloadIf(const std::function<bool(const std::string&)>& chosen) {
  std::erase_if(Infos, [&](const auto& info) {
    if (!chosen(info.first)) return false;
    // This comes before the entry is erased, while its key still exists. Whoever shares the atlas
    // keeps it alive.
    Atlas::Forget(info.first);
    return true;
  });
}
