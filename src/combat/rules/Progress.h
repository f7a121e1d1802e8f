#pragma once

struct FormationInfo;

// What fighting earns the squad: experience, weapon mastery and the combat points of its two big orders.
namespace GameUtil {

void AddExp(int exp);
void AddMasteryExp(int exp);

void AddCP(float cp);
void UseCP(const FormationInfo* data);
void PlayMassedFire(float duration);

}  // namespace GameUtil
