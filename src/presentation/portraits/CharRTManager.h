#pragma once

#include <deque>

#include "core/object/PersistentSingleton.h"
#include "presentation/portraits/ICharRT.h"

// Makes, finds and frees the portraits of characters. Only one of them is being drawn at a time.
class CharRTManager : public PersistentSingleton<CharRTManager> {
 public:
  struct StackUpdateData {
    LifeRef<ICharRT> RT;
    int FrameCount = 1;
    bool Force = false;        // switched off afterwards
    bool ForceActive = false;  // left on, even if it was off
  };
  std::vector<LifeRef<ICharRT>> List;
  int Index = 0;
  bool UseCustom = false;                        // squad members are looked for among those in custom clothes only
  std::deque<StackUpdateData> StackUpdateDatas;  // the first is being drawn

  void InitTeams();  // everybody in the save
  // Each of these is null when there is nothing to show.
  ICharRT* Create(const Saved<UserChar>& data, bool isUpdate);
  ICharRT* CreateCustom(const Saved<UserChar>& data, const std::vector<std::string>& equipments);
  ICharRT* CreateByID(std::string_view id, bool forcePC);
  ICharRT* Get(std::string_view charID) const;
  // True if it had to be made, even in vain: its texture is empty until it has been drawn.
  bool GetRT(std::string_view charID, bool isUpdate, bool forcePC, ICharRT*& rt);

  void UpdateRT(std::string_view charID);  // after it has changed clothes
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
  std::vector<ICharRT*> Rigs() const;  // those that live
  void PlayUpdateRT(ICharRT& rt, int frameCount, bool force, bool forceActive);
  Routine Redraw();
};
