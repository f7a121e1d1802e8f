/*
 * Writes counted numbers in the form chosen by MyType and shortens large ones. The setters return
 * the object, so that calls can be chained.
 */
#include "presentation/windows/UICountText.h"

#include <algorithm>
#include <cmath>

#include "core/text/Times.h"

COMPONENT(UICountText);
COMPONENT(UICountLabel);

std::string GameUtil::ConvertSymbolNumber(int64_t number) {
  const std::string digits = std::to_string(number);
  if (digits.size() < 4) return digits;
  // For 12345678, with 8 digits, this gives 2 and so "12.3M". The limit of 3 keeps larger numbers
  // in billions, as there is no further letter.
  const size_t thousands = std::min<size_t>((digits.size() - 1) / 3, 3);
  return Format("{0:F1}{1}", static_cast<double>(number) / std::pow(1000, thousands),
                std::string_view("KMB").substr(thousands - 1, 1));
}

UICountText& UICountText::Init(float count, std::string_view format) {
  Begin(count, format);
  return *this;
}

// This doesn't rewrite the label; the new type appears with the next Show.
UICountText& UICountText::SetType(Type type) {
  MyType = type;
  return *this;
}

UICountText& UICountText::SetScaleEffect(bool effect) {
  IsScaleEffect = effect;
  return *this;
}

std::string UICountText::GetCurValue() const {
  switch (MyType) {
    case Type::Timer:
      return Util::GetTimeText_MS(Cur());
    case Type::Symbol:
      return GameUtil::ConvertSymbolNumber(static_cast<int64_t>(Cur()));
    default:
      return CountingText::GetCurValue();
  }
}
