#pragma once

#include "engine/ui/Button.h"
#include "engine/ui/Label.h"
#include "presentation/windows/UIWindow.h"

struct UserData;

// This window offers the copy of the save in the cloud. There is one copy; saving replaces it whole, and loading
// replaces the save on the device, once an hour at most and never without the player's consent.
class UIWindowCloudSave : public UIWindow {
 public:
  Ref<Label> LabelUID;
  Ref<Button> BtnSave, BtnLoad;
  Ref<UiRect> LoadCooltime;  // This replaces the load button until loading is allowed again.
  Ref<Label> LabelLoadCooltime;
  Ref<Button> BtnCopyUID;
  Ref<Label> LabelSignedOut;  // This replaces the id while the player is signed out.
  FIELDS_AFTER(UIWindow, LabelUID, BtnSave, BtnLoad, LoadCooltime, LabelLoadCooltime, BtnCopyUID, LabelSignedOut)
  OPERATIONS_AFTER(UIWindow, OnDataSave, OnDataLoad, OnCopyUID)

  double LoadEndTime = 0;       // Loading is allowed again at this real time, or now with 0.
  bool IsInitLoadTime = false;  // The cloud has told when the copy was last loaded.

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
  Routine WaitShowLoadMsg_(UserData cloud);  // The question is shown once the open message box is answered.

 protected:
  void OnFrame() override;

 private:
  void UpdateLoadText();
  void OnFetched(bool success);
};
