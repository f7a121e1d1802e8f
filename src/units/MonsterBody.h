#pragma once

class BaseChar;
struct MonsterInfo;

// These are the parts of a monster's row that both a monster and the leader in a ridden walker take on.

// This draws one item from each of the row's lists and hands it to the character. Parts go to its first weapon.
void AddMonsterGear(BaseChar& wearer, const MonsterInfo& data);
void PlayMonsterDeath(const BaseChar& dead, const MonsterInfo& data);  // This gives the row's effect and sound.
