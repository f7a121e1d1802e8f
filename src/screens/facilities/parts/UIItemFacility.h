#pragma once

#include "engine/scene/ComponentClass.h"

class RawImage;
class RT_NPC;
class UiImage;
struct UserNPC;

// Shows a facility in a window as it stands in the camp, at its present grade: its picture, or its moving figure.
class UIItemFacility : public Component {
 public:
  Ref<UiImage> Picture;
  Ref<RawImage> Figure;
  FIELDS(Picture, Figure)

  void Show(const UserNPC& npc);

 protected:
  void OnDisable() override { RemoveFigure(); }

 private:
  void ShowPicture(const UserNPC& npc);
  void ShowFigure(const UserNPC& npc);
  void RemoveFigure();

  // No other widget shares this portrait, since they frame it in their own ways.
  LifeRef<RT_NPC> portrait_;
};
