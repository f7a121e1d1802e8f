#pragma once

#include "hud/minimap/UIMinimapIconNode.h"

// The map in the corner of the screen. It shows what the minimap camera sees, and places its icons each frame.
class UIItemMinimap : public UIMinimapIconNode {
 public:
  Ref<UiRect> Disable;  // This covers it while the squad has lost its map.
  FIELDS_AFTER(UIMinimapIconNode, Disable)

  static UIItemMinimap* Inst();  // It is that of the world's main window, or null while there is none.

  void Init() override;
  void UpdateDisable();

 private:
  void OnLateFrame() override;
};
