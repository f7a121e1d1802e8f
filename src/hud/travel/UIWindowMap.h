#pragma once

#include "presentation/windows/UIWindow.h"

class Button;
class Label;
class RawImage;
class Texture;
class UIItemMinimapIcon;
class UIMinimapIconNode;

// A picture of the whole zone, taken anew at each opening, with the icons of the minimap on it. Outdoors a tap on the
// picture sets a pin, and a tap on a pin takes it away.
class UIWindowMap : public UIWindow {
 public:
  Ref<Label> WindowTitle;
  Ref<UiRect> Body;  // It is as large as the picture, and hidden until that has been taken.
  Ref<RawImage> Tex;
  Ref<UiRect> PinDescRect;
  Ref<Button> AddPinBtn;
  Ref<UIMinimapIconNode> IconNode;
  FIELDS_AFTER(UIWindow, WindowTitle, Body, Tex, PinDescRect, AddPinBtn, IconNode)
  OPERATIONS_AFTER(UIWindow, OnAddPin)

  using UIWindow::Show;
  void Show() override;
  void UpdateSize();
  void UpdateIcon();
  void OnAddPin();
  void OnIconClick(UIItemMinimapIcon& icon);

 private:
  void OnPicture(std::shared_ptr<Texture> picture);
  Routine UpdateIcon_();
  void OnPinsChanged(std::string_view noticeKey);
};
