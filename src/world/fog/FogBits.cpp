/*
 * Packs the explored cells into Base64 text, eight to a byte, and unpacks them in the same bit
 * order.
 */
#include "world/fog/FogBits.h"

#include "core/text/Base64.h"
#include "save/records/UserMapMarks.h"

namespace FogBits {

constexpr int64_t MostCells = 1 << 24;  // Only a damaged record has more.

std::vector<bool> Read(const UserFog& record) {
  if (record.W <= 0 || record.H <= 0 || record.Count() > MostCells) return {};
  std::vector<bool> bits(static_cast<size_t>(record.Count()));
  const Base64::Bytes bytes = Base64::Read(record.Data).value_or(Base64::Bytes());
  // Cell 10 is bit 2 of byte 1, counted from the lowest. Cells beyond the decoded bytes stay
  // false.
  for (size_t i = 0; i < std::min(bits.size(), bytes.size() * 8); ++i) bits[i] = bytes[i / 8] >> i % 8 & 1;
  return bits;
}

std::string Write(const std::vector<bool>& bits) {
  Base64::Bytes bytes((bits.size() + 7) / 8);
  for (size_t i = 0; i < bits.size(); ++i)
    if (bits[i]) bytes[i / 8] |= 1 << i % 8;
  return Base64::Write(bytes);
}

}  // namespace FogBits
