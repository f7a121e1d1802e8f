#pragma once

#include <stdexcept>
#include <string_view>

#include "core/text/SecureConverter.h"

// Lets a test change a row of the game's real tables. Each start of the game loads them anew.
template <class TRow>
TRow& Edit(const TRow* row) {
  if (!row) throw std::logic_error("there is no such row");
  return const_cast<TRow&>(*row);
}

inline void Write(SecureText& column, std::string_view text) { column = SecureText(text); }
inline void Write(SecureInt& column, int number) { column = SecureInt(number); }
