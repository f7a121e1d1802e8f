/*
 * Evaluates curves and converts them to and from text. `At` finds the two keys around a time and
 * blends them with a cubic through their values and slopes. It relies on rising key times, which
 * `FromText` enforces.
 */
#include "engine/base/Curve.h"

#include <algorithm>

#include "engine/base/Text.h"
#include "engine/base/ValueType.h"

float Curve::At(float time) const {
  if (Keys.empty()) return 0;
  const auto next = std::ranges::upper_bound(Keys, time, {}, &CurveKey::Time);
  if (next == Keys.begin()) return Keys.front().Value;
  if (next == Keys.end()) return Keys.back().Value;
  const CurveKey &a = next[-1], &b = *next;
  // Slopes are per unit of time, so they are multiplied by the span. Halfway between the values 0
  // and 2 with flat slopes, the result is 0.5 * 2 = 1.
  const float span = b.Time - a.Time, t = (time - a.Time) / span, t2 = t * t, t3 = t2 * t;
  return (2 * t3 - 3 * t2 + 1) * a.Value + (t3 - 2 * t2 + t) * span * a.Out + (3 * t2 - 2 * t3) * b.Value +
         (t3 - t2) * span * b.In;
}

bool Curve::FromText(std::string_view text, Curve& to) {
  std::vector<CurveKey> keys;
  bool smooth = true;
  for (const std::string_view part : Split(text, ',')) {
    std::vector<float> numbers;
    for (const std::string_view word : Split(Trim(part), ' ')) {
      if (word.empty()) continue;
      const auto number = ParseNumber<float>(word);
      if (!number) return false;
      numbers.push_back(*number);
    }
    if (numbers.size() != 2 && numbers.size() != 4) return false;
    if (!keys.empty() && numbers[0] <= keys.back().Time) return false;
    // A single key with slopes turns the smoothing off for all, and keys without slopes then get
    // 0.
    smooth = smooth && numbers.size() == 2;
    numbers.resize(4);
    keys.push_back({numbers[0], numbers[1], numbers[2], numbers[3]});
  }
  // Each slope is that of the line between the neighbours: "0 0, 0.5 2, 1 0" gives 4, 0 and -4.
  for (size_t i = 0; smooth && keys.size() > 1 && i < keys.size(); ++i) {
    const CurveKey &before = keys[i ? i - 1 : 0], &after = keys[std::min(i + 1, keys.size() - 1)];
    keys[i].In = keys[i].Out = (after.Value - before.Value) / (after.Time - before.Time);
  }
  to.Keys = std::move(keys);
  return true;
}

std::string Curve::ToText() const {
  std::string text;
  for (const CurveKey& key : Keys) {
    if (!text.empty()) text += ", ";
    for (const float* v : {&key.Time, &key.Value, &key.In, &key.Out})
      text += (v == &key.Time ? "" : " ") + ValueToText(TypeOf<float>(), v);
  }
  return text;
}
