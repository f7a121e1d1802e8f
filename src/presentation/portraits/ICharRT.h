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

// A portrait rig is a character off the map, whose own camera draws it into a texture.
class ICharRT {
 public:
  virtual Object& GetSceneObject() = 0;
  virtual std::shared_ptr<Texture> GetTexture() = 0;
  virtual void Remove() = 0;  // The rig goes back to the pool, and its texture is freed.
  virtual std::string GetCharID() const = 0;
  virtual float PlayOnce(std::string_view clip) = 0;  // The result is how long the clip takes.
  virtual void Reload() = 0;                          // The rig is dressed as the save now has it.
  virtual bool ConfirmNPC() const = 0;                // Such a rig is removed when a dialogue closes.

  // References to a rig live as long as its object.
  operator const Tracked&() { return GetSceneObject(); }

 protected:
  ~ICharRT() = default;
};

// Each kind of rig below is loaded from its own data; `index` is its place among all rigs. The pool has them as
// RT_Team, RT_NPC, RT_Monster and, for monsters on the player's side, RT_Survivor.
class ITeamRT : public ICharRT {
 public:
  virtual void Load(const Saved<UserChar>& data, int index) = 0;
  // The rig wears these items, whatever the save says.
  virtual void SetCustom(const std::vector<std::string>& equipments) = 0;
  virtual bool IsCustom() const = 0;
};

class INPCRT : public ICharRT {
 public:
  virtual void Load(bool isNPC, const NPCInfo& data, int grade, int index) = 0;
  // `SetNode` sets where and how large the figure stands before its camera.
  virtual void SetNode(Vec3 pos, float scale) = 0;
};

class IMonsterRT : public ICharRT {
 public:
  virtual void Load(const MonsterInfo& monsterData, int index) = 0;
};

// The face of somebody who talks, large and with moods. The pool has it as RT_Face. It goes by `Mark` and the id of the
// character, who may have a portrait of the usual kind at the same time.
class IFaceRT : public ICharRT {
 public:
  static constexpr std::string_view Mark = "Face ";

  virtual bool Load(std::string_view charID, int index) = 0;  // The answer is false if nobody has drawn that face.
  virtual void Act(std::string_view mood, bool isTalking) = 0;
};
