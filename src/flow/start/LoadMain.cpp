/*
 * Takes down whatever an earlier pass through this scene has built, builds it anew and chooses the
 * next scene. `OnWake` clears first, then creates the data, the save and the tables made from
 * them. `OnFirstFrame` applies the settings, creates the remaining managers and leaves for "Intro"
 * or "Spec".
 */
#include "flow/start/LoadMain.h"

#include "core/object/LoadResource.h"
#include "core/object/ObjectPool.h"
#include "data/DataManager.h"
#include "data/SortingLayerUtil.h"
#include "data/items/ItemUpgradeInfo.h"
#include "data/supports/StatObjectInfo.h"
#include "data/weapons/WeaponInfo.h"
#include "engine/draw/Sheets.h"
#include "engine/scene/ComponentClass.h"
#include "engine/text/Font.h"
#include "flow/services/AdsHelper.h"
#include "flow/services/SocialServiceManager.h"
#include "flow/start/GameCtrl.h"
#include "flow/start/LoadingUtil.h"
#include "presentation/portraits/CharRTManager.h"
#include "presentation/sound/SoundManager.h"
#include "presentation/sprites/AtlasManager.h"
#include "presentation/sprites/FontManager.h"
#include "presentation/sprites/SkeletonManager.h"
#include "presentation/sprites/SpriteCollectionManager.h"
#include "presentation/windows/UIWindowManager.h"
#include "save/User.h"
#include "save/facade/USER.h"
#include "world/fog/FogManager.h"

COMPONENT(LoadMain);

void LoadMain::OnWake() {
  SortingLayerUtil::Init();
  ResetMain();
  DataManager::Create();
  ITEM_UPGRADE_INFO::InitCache();
  User::Create();
  Font::Language(Font::Find(FontManager::CurFont()).Language());
  WEAPON_INFO::Init();
  STAT_OBJECT_INFO::Init();
}

void LoadMain::ResetMain() {
  // On the first start neither manager exists yet, hence the check. The pictures are unloaded
  // through the managers, so this has to come before `PerfactClear` takes these away.
  if (AtlasManager::IsValid()) AtlasManager::Inst().UnloadAll();
  if (SpriteCollectionManager::IsValid()) SpriteCollectionManager::Inst().UnloadAll();
  SkeletonManager::UnloadAll();
  ObjectPool::ClearPool();
  User::PerfactClear();
  UIWindowManager::PerfactClear();
  AtlasManager::PerfactClear();
  DataManager::PerfactClear();
  SpriteCollectionManager::PerfactClear();
  FogManager::PerfactClear();
  CharRTManager::PerfactClear();
  Util::ClearMemory();
  Sheets::Empty();
}

// With a readable save, `ChooseSpec` alone decides: true leads to "Intro", false to "Spec". An
// unreadable save leads to "Intro" in either case.
void LoadMain::OnFirstFrame() {
  InitMgr();
  // Nothing may be chosen over a save that can't be read: the title tells the player of it first.
  const bool toTitle = USER::Option().ChooseSpec || User::Inst().IsUnreadable();
  LoadingUtil::NowLoading(toTitle ? "Intro" : "Spec");
}

void LoadMain::InitMgr() {
  // This sets the fineness of the atlases before `AtlasManager` is created. As long as the option
  // is `NONE`, it changes nothing.
  GameCtrl::UpdateSpec();
  GameCtrl::UpdateSleep();
  AtlasManager::Create();
  UIWindowManager::Create();
  SoundManager::Create();
  VideoAdsHelper::Create();
  SocialServiceManager::Create();
}
