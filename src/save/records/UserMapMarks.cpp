/*
 * Pins store their position as text, and any index other than 1 or 2 gets the third colour.
 */
#include "save/records/UserMapMarks.h"

#include "save/records/Place.h"

UserPin UserPin::Create(std::string_view mapID, Vec2 pos, int index) {
  return {std::string(mapID), Place::Write(pos), index};
}

Vec2 UserPin::GetPos() const { return Place::Read(Pos); }

Color UserPin::GetColor() const {
  return Index == 1 ? Color::Hex(0x8BC2EB) : Index == 2 ? Color::Hex(0xB2EC99) : Color::Hex(0xFFF36B);
}
