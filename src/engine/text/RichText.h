#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "engine/base/Math.h"

// What remains of a text without its colour tags, and how to find the way back.
struct RichText {
  struct Span {
    size_t Start;       // in the plain text
    size_t Source;      // the same place in the text as given
    size_t LineSource;  // the same, but with the opening tags that stand directly before it
    int Paint;          // among `Paints`, or -1
  };

  std::string Plain;
  std::vector<Span> Spans;  // the first starts at 0
  std::vector<Color> Paints;

  explicit RichText(std::string_view text);

  const Span& SpanAt(size_t plain) const;
  size_t LineStart(size_t plain) const;  // where a line that begins here begins in the text as given
};
