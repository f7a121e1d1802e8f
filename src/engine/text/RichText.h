#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "engine/base/Math.h"

// A `RichText` is a text with its colour tags taken out, and knows where each part stood in the source.
struct RichText {
  struct Span {
    size_t Start;       // The span starts here in the plain text.
    size_t Source;      // The span starts here in the source text.
    size_t LineSource;  // This is `Source` moved back over the opening tags that stand directly before it.
    int Paint;          // This is an index into `Paints`, or -1.
  };

  std::string Plain;
  std::vector<Span> Spans;  // The first span starts at 0.
  std::vector<Color> Paints;

  explicit RichText(std::string_view text);

  const Span& SpanAt(size_t plain) const;
  // `LineStart` tells where a line that begins at `plain` begins in the source text.
  size_t LineStart(size_t plain) const;
};
