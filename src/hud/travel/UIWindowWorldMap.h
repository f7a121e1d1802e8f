#pragma once

#include <functional>
#include <string_view>

#include "presentation/windows/UIWindow.h"

class Label;
class ScrollView;
class UIItemWorldMapTile;
class UiImage;
enum class eWorldMapMoreInfoType;
struct MapInfo;

// The zones of one world map, to look at or to fly to. They lie as tiles on a drawing of the country, and are kept
// until another map is shown.
class UIWindowWorldMap : public UIWindow {
 public:
  Ref<Label> Title;
  Ref<UiRect> TileNode;
  Ref<Label> MoreInfoValue;
  Ref<UiImage> Sheet;  // The drawing is named like the map's picture, with "-sheet" at the end.
  Ref<Label> MapName;
  Ref<::ScrollView> ScrollView;
  Ref<UiRect> Paper;  // what one sees of the map at once
  FIELDS_AFTER(UIWindow, Title, TileNode, MoreInfoValue, Sheet, MapName, ScrollView, Paper)
  OPERATIONS_AFTER(UIWindow, OnMoreInfo)

  std::vector<LifeRef<UIItemWorldMapTile>> Tiles;
  std::string CurMapID;
  bool CurTeleport = false, CurEmp = false;
  std::function<void()> TeleportAction;

  // With `teleport` a tap on a zone calls the helicopter, or with `emp` the transport; `teleportAction` runs after
  // that.
  using UIWindow::Show;
  void Show(std::string_view mapID, bool teleport, bool emp, std::function<void()> teleportAction = {});
  void OnMoreInfo();
  void OnTeleportAction();

  void Load(eWorldMapMoreInfoType mode);
  void Refresh(eWorldMapMoreInfoType mode);
  void UpdateMoreInfo(eWorldMapMoreInfoType mode);

 private:
  void ShowSheet(const MapInfo& map);
  void ScrollToSquad();
};
