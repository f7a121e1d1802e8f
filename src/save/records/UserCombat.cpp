/*
 * Gathers combat points for each formation of type CP, between 0 and that formation's maximum, and
 * spends them all at once.
 */
#include "save/records/UserCombat.h"

#include <cmath>

#include "data/squad/FormationInfo.h"

void UserCombatPoint::Init() {
  const FormationInfo* const data = FORMATION_INFO::Get(ID);
  max_ = data ? data->CombatPointMax() : 0;
  // Adding 0 clamps the loaded value to the maximum just read; without a table row, that leaves 0.
  AddValue(0);
}

void UserCombatPoint::AddValue(float point) { Value = std::clamp(Value + point, 0.f, static_cast<float>(max_)); }

void UserCombat::Init() {
  for (const FormationInfo* const data : FORMATION_INFO::GetList(eFormationType::CP))
    if (!GetCP(data->FormationID())) CPList.Add()->ID = data->FormationID();
  for (UserCombatPoint& points : CPList) points.Init();
}

void UserCombat::AddCP(float point) {
  for (UserCombatPoint& points : CPList) points.AddValue(point);
}

void UserCombat::UseCP(std::string_view id) {
  if (const auto points = GetCP(id)) points->Value = 0;
}

int UserCombat::GetCPValue(std::string_view id) const {
  const auto points = GetCP(id);
  // Rounding down makes 2.9 points count as 2.
  return points ? static_cast<int>(std::floor(points->Value)) : 0;
}
