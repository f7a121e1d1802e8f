#pragma once

#include "engine/ui/Button.h"
#include "engine/ui/Label.h"
#include "presentation/windows/UIWindow.h"

struct UserData;

// A window that offers the copy of the save in the cloud. There is one copy; saving replaces it whole, and loading
// replaces the save on the device, once an hour at most and never without the player's consent.
class UIWindowCloudSave : public UIWindow {
 public:
  Ref<Label> LabelUID;
  Ref<Button> BtnSave, BtnLoad;
  Ref<UiRect> LoadCooltime;  // stands in for the button until the next loading is allowed
  Ref<Label> LabelLoadCooltime;
  Ref<Button> BtnCopyUID;
  Ref<Label> LabelSignedOut;  // in place of the id
  FIELDS_AFTER(UIWindow, LabelUID, BtnSave, BtnLoad, LoadCooltime, LabelLoadCooltime, BtnCopyUID, LabelSignedOut)
  OPERATIONS_AFTER(UIWindow, OnDataSave, OnDataLoad, OnCopyUID)

  double LoadEndTime = 0;       // in real seconds; 0 when loading is allowed
  bool IsInitLoadTime = false;  // the cloud has told when it was last loaded

  using UIWindow::Show;
  void Show() override;

  void OnDataSave();
  void OnDataLoad();
  void OnCopyUID();

  void UpdateUID();
  void InitLoadTime();
  void UpdateLoadTime(bool update = true);
  void SaveData(std::function<void()> callback = {});
  void LoadData();
  void ShowLoadMsg(const UserData& cloud);
  Routine WaitShowLoadMsg_(UserData cloud);  // once the box that is open now is answered

 protected:
  void OnFrame() override;

 private:
  void UpdateLoadText();
  void OnFetched(bool success);
};
