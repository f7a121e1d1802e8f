#pragma once

#include <string>
#include <string_view>

#include "combat/character/IChar.h"
#include "core/object/BaseObject.h"
#include "world/npcs/INPC.h"

class InteractionObj;
class NPCAnim;
class NPCPrefab;
class NPCTeam;
class Obstacle;
class Skeleton;
class SpriteRenderer;
class WorldText;
struct NPCInfo;

// Somebody or something that stands on a map and never fights: a facility, an aircraft, a person who waits. Its row
// chooses one of three bodies.
class NPC : public BaseObject, public INPC, public IChar {
 public:
  static constexpr float InteractionRadius = 1.5f;

  Ref<WorldText> Name;
  Ref<Obstacle> Col;
  Ref<InteractionObj> Interaction;
  Ref<SpriteRenderer> Shadow;
  FIELDS_AFTER(BaseObject, Name, Col, Interaction, Shadow)

  Ref<NPCPrefab> Prefab;  // the body is a template of still sprites,
  LifeRef<NPCTeam> Char;  // or one of the player's characters,
  LifeRef<NPCAnim> Anim;  // or a skeleton
  const NPCInfo* Data = nullptr;
  bool IsFlip = false;
  float ShadowSize = 0;

  static NPC* Create(std::string_view id, Vec3 pos, bool flip);
  void Init() override;
  virtual void Set(std::string_view id, bool flip);
  void Remove() override;

  // The map calls these again when the grade, the state of repair or the skin has changed.
  void UpdateResource();
  void UpdateScale();
  void UpdateInteraction();

  void ResetResource();
  void UpdateName();
  void UpdateMoveCol();
  void SetMission(bool isMission);
  void SetEnable(bool enabled);

  std::string GetName() const override;
  std::string GetNPCID() const override;
  const NPCActionInfo* GetNPCActionData() const override;
  void EndInteraction() override {}

  NPCAnim* GetAnim() const { return Anim; }
  bool IsFishing() const;
  bool IsHeliport() const;
  bool IsAircraftNPC() const;

 private:
  void LoadChar();
  void LoadAnim(int grade);
  void LoadGround(Skeleton& body, std::string_view figure);
  void LoadPrefab(int grade);
};
