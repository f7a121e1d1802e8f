#pragma once

#include <cstdint>
#include <string>
#include <string_view>

// Table values lie scrambled in memory, so that searching memory for a known number or id finds nothing. Scrambling
// twice gives the value back, except for texts with characters beyond the Basic Multilingual Plane. The code is drawn
// once a run and never leaves the process.
namespace SecureConverter {

int32_t XorCode();

inline int32_t SecureInt(int32_t data, int32_t xorCode = XorCode()) { return data ^ xorCode; }
inline int64_t SecureLong(int64_t data, int32_t xorCode = XorCode()) {
  return data ^ int64_t { xorCode };
}
std::u16string SecureString(std::u16string data, int32_t xorCode = XorCode());
double SecureDouble(double data, int32_t xorCode = XorCode());

inline int32_t Secure(int32_t value) { return SecureInt(value); }
inline int64_t Secure(int64_t value) { return SecureLong(value); }
inline std::u16string Secure(std::u16string value) { return SecureString(std::move(value)); }
inline double Secure(double value) { return SecureDouble(value); }

}  // namespace SecureConverter

// `SecureInt` and `SecureText` hold a scrambled number or text. A call such as `Lv()` reads the value; `Name == "x"`
// compares without making a new text.
class SecureInt {
 public:
  SecureInt() = default;
  explicit SecureInt(int32_t value) : value_(SecureConverter::Secure(value)) {}
  int32_t operator()() const { return SecureConverter::Secure(value_); }

 private:
  int32_t value_ = SecureConverter::Secure(0);
};

class SecureText {
 public:
  SecureText() = default;
  explicit SecureText(std::string_view value);
  std::string operator()() const;
  bool operator==(std::string_view text) const;
  bool Empty() const { return value_.empty(); }

 private:
  std::u16string value_;
};
