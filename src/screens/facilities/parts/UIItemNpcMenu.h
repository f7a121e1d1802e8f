#pragma once

#include <any>
#include <functional>
#include <string>

#include "engine/scene/ComponentClass.h"
#include "engine/ui/Label.h"
#include "engine/ui/Toggle.h"
#include "engine/ui/UiImage.h"

// One tab in the rail of a facility's window. The number in its brackets says how much can be done there.
class UIItemNpcMenu : public Component {
 public:
  Ref<UiImage> Icon;
  Ref<Label> Name;
  FIELDS(Icon, Name)

  Ref<Toggle> MyToggle;
  std::any Data;  // This is what the tab stands for, where a window has several of one kind.
  std::function<void(const std::any& data)> OnAction;
  std::string ItemName;
  int ItemCount = 0;
  std::string ItemCountFormat;
  bool ViewCount = false;

  void Set(std::any data, std::string_view icon, std::string name, bool viewCount,
           std::function<void(const std::any&)> onAction);
  void Set(std::string_view icon, std::string name, bool viewCount, std::function<void()> onAction);
  void SetIconInfo(float size, float x, float y);
  UIItemNpcMenu& SetItemCount(int count, std::string_view format = {});
  void SetName(std::string name);
  void UpdateInfo();

  bool IsOn() const { return MyToggle->On() && Host().Active(); }  // A hidden tab counts as off.
  void Open();      // This switches it on and shows its view once, even if it was on already.
  void Withdraw();  // This switches it off and hides it.
  void Remove();    // A tab that came from the pool goes back there.

  void OnToggle(bool isOn);
  OPERATIONS(OnToggle)

 protected:
  void OnPlace() override { MyToggle = Get<Toggle>(); }
};
