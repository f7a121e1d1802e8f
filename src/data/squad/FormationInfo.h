#pragma once

#include <functional>

#include "data/Accessor.h"
#include "data/OptionData.h"
#include "data/enums/Squad.h"

// A formation says where the squad stands around its leader, and what bonus that gives. `Normal` formations last; a
// `CP` formation is paid for with combat points and ends after a while.
struct FormationInfo : Row {
  struct OptionColumns : Row {
    COLUMNS(eOptionTarget, Target);
    COLUMNS(eOptionType, Type);
    COLUMNS(float, Value);
  };

  KEY(Text, FormationID);
  COLUMNS(To<"text">, FormationName);
  COLUMNS(To<"sprite">, Icon);
  COLUMNS(To<"text">, FormationDECS);
  COLUMNS(eActiveType, ActiveType);
  COLUMNS(eFormationType, FormationType);
  COLUMNS(Int, CombatPointMax);
  COLUMNS(float, Duration);
  COLUMNS(bool, IsMoveAble);
  COLUMNS(ePositionType, PositionType);
  COLUMNS(Vec3, Dron1Position);
  NUMBERED(1, 3, Vec3, SquadM, Position);
  COLUMNS(Vec3, Dron2Position, Dron1Position_G);  // Columns with _G hold while the leader rides a Goliath.
  NUMBERED(1, 3, Vec3, SquadM, Position_G);
  COLUMNS(Vec3, Dron2Position_G);
  NUMBERED(1, 3, Vec3, SquadM, UIPos);
  COLUMNS(eAniType, AniType);
  NUMBERED(1, 5, OptionColumns, Option);
};

class FormationInfoTable final : public DataParser<FormationInfo> {};

// Team slot 1 is the leader, 2 to 4 are the members, and 5 and 6 the drones.
class FORMATION_INFO : public Accessor<FormationInfoTable> {
 public:
  static const std::vector<const FormationInfo*>& GetList(eFormationType type);
  static Vec2 GetPos(const FormationInfo& data, int teamSlot, bool isGoliath);
  static Vec2 GetUIPos(const FormationInfo& data, int teamSlot);

  static bool ConfirmTarget(eOptionTarget target, bool isLeader);
  static float GetValue(const FormationInfo* data, eOptionType optionType, bool isLeader);
  static OptionList GetOptions(const FormationInfo* data, bool isLeader);

  // The player has chosen a formation. He is told if the squad can't take it up now; otherwise `callback` runs. Since
  // it is the squad that takes it up, `combat/rules/Squad.cpp` has this.
  static void OnChangeFormation(const FormationInfo& data, const std::function<void()>& callback = {});
};
