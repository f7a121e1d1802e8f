#pragma once

#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/scene/Object.h"
#include "save/Records.h"

class Texture;
struct MonsterInfo;
struct NPCInfo;
struct UserChar;

// A portrait rig: a character off the map whose own camera draws it into a texture.
class ICharRT {
 public:
  virtual Object& GetSceneObject() = 0;
  virtual std::shared_ptr<Texture> GetTexture() = 0;
  virtual void Remove() = 0;  // back to the pool, its texture freed
  virtual std::string GetCharID() const = 0;
  virtual float PlayOnce(std::string_view clip) = 0;  // how long that takes
  virtual void Reload() = 0;                          // dressed as the save now has it
  virtual bool ConfirmNPC() const = 0;                // goes when a dialogue closes

  // References to a rig live as long as its object.
  operator const Tracked&() { return GetSceneObject(); }

 protected:
  ~ICharRT() = default;
};

// What each kind is made from; the index is its place among all rigs. The pool has them as RT_Team, RT_NPC, RT_Monster
// and, for those of the player's side, RT_Survivor.
class ITeamRT : public ICharRT {
 public:
  virtual void Load(const Saved<UserChar>& data, int index) = 0;
  virtual void SetCustom(const std::vector<std::string>& equipments) = 0;  // wears these, whatever the save says
  virtual bool IsCustom() const = 0;
};

class INPCRT : public ICharRT {
 public:
  virtual void Load(bool isNPC, const NPCInfo& data, int grade, int index) = 0;
  virtual void SetNode(Vec3 pos, float scale) = 0;  // where and how large it stands before its camera
};

class IMonsterRT : public ICharRT {
 public:
  virtual void Load(const MonsterInfo& monsterData, int index) = 0;
};
