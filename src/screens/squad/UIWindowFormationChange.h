#pragma once

#include <functional>
#include <string>
#include <string_view>
#include <vector>

#include "presentation/windows/UIWindow.h"
#include "save/Records.h"

class Label;
class UIItemChar;
class UiImage;
struct UserChar;

// The choice of one of the squad: who is to lead, to swap places, or to make room for a newcomer.
class UIWindowFormationChange : public UIWindow {
 public:
  using Answer = std::function<void(bool changed)>;

  Ref<UiRect> Body, Node;
  Ref<Label> Title, Desc;
  Ref<UiRect> Newcomer;  // It tells what the one brings for whom somebody has to make room.
  Ref<UiImage> NewcomerSkill;
  Ref<Label> NewcomerName, NewcomerGun, NewcomerDesc;
  FIELDS_AFTER(UIWindow, Body, Node, Title, Desc, Newcomer, NewcomerSkill, NewcomerName, NewcomerGun, NewcomerDesc)

  std::vector<Ref<UIItemChar>> Items;
  Answer Callback;  // It is answered once for each opening.

  void ShowChangeLeader(Answer callback);
  void ShowChangePos(std::string_view selectedID, Answer callback);
  void ShowChangeMember(std::string_view joiningID, Answer callback);

  void OnChangeLeader(std::string_view charID);
  void OnChangePos(std::string_view leftID, std::string_view rightID);
  void OnChangeMember(std::string_view joiningID, std::string_view leavingID);

  void SetTitle(std::string title, std::string desc);
  void UpdateSize();
  void AddItem(std::string_view charID, std::function<void()> action);
  void ReturnCallback(bool changed);
  void Close() override;

 private:
  using Pick = std::function<void(const std::string& charID)>;

  void Introduce(const UserChar* newcomer);
  void Offer(const std::vector<Saved<UserChar>>& candidates, const Pick& pick, Answer callback);
  void EndChoice();
  void CloseChanged();
};
