#pragma once

#include "engine/base/Enumeration.h"
#include "engine/scene/Component.h"

class BaseObject;
class InteractionDialog;

ENUMERATION(eInteractionType, None, Gathering, NPC)

// Makes its owner usable: a circle that the leader walks into, and a marker that lights up when it is the nearest.
class InteractionObj : public Component {
 public:
  Ref<Trigger> Col;                     // lies on the same object
  LifeRef<InteractionDialog> MyDialog;  // the marker
  Ref<BaseObject> Owner;
  eInteractionType Type = eInteractionType::None;
  bool IsFishing = false;

  bool IsValid() const { return Type != eInteractionType::None; }
  bool IsMission() const;

  void Init(BaseObject* owner, eInteractionType type, float radius);
  void Remove();

  void ShowDialog(bool show);
  void SetEnable(bool enabled);
  void SetMission(bool isMission);
  virtual void OnInteraction(bool active);  // it has become the nearest, or is no longer

 protected:
  void OnWake() override;
  void OnTriggerEnter(Trigger& mine, Trigger& other) override;
  void OnTriggerExit(Trigger& mine, Trigger& other) override;
};
