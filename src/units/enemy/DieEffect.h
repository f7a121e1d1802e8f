#pragma once

class BaseChar;
struct MonsterInfo;

// This shows and sounds the death that a monster's row describes. A ridden walker has such a row too.
void PlayDieEffect(const BaseChar& dead, const MonsterInfo& data);
