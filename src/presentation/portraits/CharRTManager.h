#pragma once

#include <deque>

#include "core/object/PersistentSingleton.h"
#include "presentation/portraits/ICharRT.h"

// `CharRTManager` makes, finds and frees the portraits of characters. Only one portrait is drawn at a time.
class CharRTManager : public PersistentSingleton<CharRTManager> {
 public:
  struct StackUpdateData {
    LifeRef<ICharRT> RT;
    int FrameCount = 1;
    bool Force = false;        // The rig is switched off after drawing.
    bool ForceActive = false;  // The rig is left on after drawing, even if it was off.
    int64_t Since = 0;         // The request was made in this frame.
  };
  std::vector<LifeRef<ICharRT>> List;
  int Index = 0;
  bool UseCustom = false;                        // Squad members are looked for only among the rigs in custom clothes.
  std::deque<StackUpdateData> StackUpdateDatas;  // The first entry is being drawn.

  void InitTeams();  // Everybody in the save gets a portrait.
  // Each of these gives null when there is nothing to show.
  ICharRT* Create(const Saved<UserChar>& data, bool isUpdate);
  ICharRT* CreateCustom(const Saved<UserChar>& data, const std::vector<std::string>& equipments);
  ICharRT* CreateByID(std::string_view id, bool forcePC);
  ICharRT* Get(std::string_view charID) const;
  // `GetRT` returns true if it had to make the rig, even if that failed. A new rig's texture is empty until it has been
  // drawn.
  bool GetRT(std::string_view charID, bool isUpdate, bool forcePC, ICharRT*& rt);

  void UpdateRT(std::string_view charID);  // Call this after the character has changed clothes.
  void UpdateFrame(ICharRT& rt, bool force) { PlayUpdateRT(rt, 2, force, false); }
  void UpdateAll();
  void ReloadTeams();

  void Remove(ICharRT* rt);
  void Remove(std::string_view charID) { Remove(Get(charID)); }
  void RemoveAll();
  void RemoveNPC();
  void RemoveCustomTeam();

  int NextIndex() { return Index += 2; }

 private:
  template <class Kind>
  Kind* Spawn(std::string_view name);
  ICharRT* Add(ICharRT& rt, bool force);
  std::vector<ICharRT*> Rigs() const;  // Only rigs that still exist are listed.
  void PlayUpdateRT(ICharRT& rt, int frameCount, bool force, bool forceActive);
  Routine Redraw();
};
