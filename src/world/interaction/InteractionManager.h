#pragma once

#include <functional>
#include <string>
#include <vector>

#include "core/object/Singleton.h"
#include "world/interaction/InteractionObj.h"

class BaseUI;
class UIPopupProgress;

// Knows what the leader could use right now, and runs the bar of a use that takes time.
class InteractionManager : public Singleton<InteractionManager> {
 public:
  std::vector<Ref<InteractionObj>> Objs;  // those in reach, the nearest first
  Ref<InteractionObj> NearObj;
  LifeRef<BaseUI> Popup;  // opened by a use, and closed when that is cancelled
  LifeRef<UIPopupProgress> PopupLoading;
  Ref<Trigger> ObjCollider;  // of the object that was last used with a bar
  std::function<void(bool)> Callback;
  std::function<void()> CallbackCancel;
  Vec3 CachedLeaderPos;

  bool IsLoading() const;
  bool IsPopup() const { return Popup; }
  bool IsInteraction() const { return IsLoading() || IsPopup(); }

  void Add(InteractionObj* obj);
  void Del(InteractionObj* obj);
  void Sort();
  void SetNearObj(InteractionObj* obj);

  // Starts the bar. `callback` is told once whether it filled, and `cancel` runs if the player broke it off.
  void Loading(const std::string& text, float duration, Object* point, std::function<void(bool)> callback,
               std::function<void()> cancel);
  void Complete();
  void Stop(bool cancel);
  void StopLoading();
  // Returns whether there was anything to stop. With `checkBounds` a popup stays while the leader is at its object.
  bool StopAll(bool checkBounds);
  bool IsInBounds(float x, float y) const;

  void SetPopup(BaseUI* popup);
  void ClosePopup(bool cancel);

 private:
  void OnFrame() override;
  void RunCancel();
};
