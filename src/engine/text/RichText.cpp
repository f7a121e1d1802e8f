/*
 * Takes the colour tags out in one pass and adds a span for each, linking plain text to source.
 * Open colours lie on a stack, so a closing tag brings back the colour around it.
 */
#include "engine/text/RichText.h"

#include <algorithm>

RichText::RichText(std::string_view text) {
  constexpr std::string_view opening = "<color=", closing = "</color>";
  Spans.push_back({0, 0, 0, -1});
  std::vector<int> open;
  size_t at = 0;
  while (at < text.size()) {
    const size_t tag = std::min(text.find('<', at), text.size());
    Plain += text.substr(at, tag - at);
    if (tag == text.size()) break;
    const std::string_view rest = text.substr(tag);
    const size_t end = rest.find('>');
    Color paint;
    const bool opens = rest.starts_with(opening) && end != rest.npos &&
                       Color::FromText(rest.substr(opening.size(), end - opening.size()), paint);
    // A '<' that begins no valid tag, or a closing tag with nothing open, stays in the text, and
    // the search goes on right behind it.
    if (!opens && !(rest.starts_with(closing) && !open.empty())) {
      Plain += '<';
      at = tag + 1;
      continue;
    }
    if (opens) {
      Paints.push_back(paint);
      open.push_back(static_cast<int>(Paints.size()) - 1);
    } else {
      open.pop_back();
    }
    at = tag + end + 1;
    // In "a<color=#FF0000>b" the span of "b" has `Source` 16 but `LineSource` 1, so a line that
    // begins with "b" keeps its colour tag.
    const size_t lineSource = !opens ? at : Spans.back().Start == Plain.size() ? Spans.back().LineSource : tag;
    Spans.push_back({Plain.size(), at, lineSource, open.empty() ? -1 : open.back()});
  }
}

const RichText::Span& RichText::SpanAt(size_t plain) const {
  // Several tags in a row give spans with the same start; the last of them counts. The span at 0
  // ensures that there is one to step back to.
  return *std::prev(std::ranges::upper_bound(Spans, plain, {}, &Span::Start));
}

size_t RichText::LineStart(size_t plain) const {
  const Span& span = SpanAt(plain);
  return span.Start == plain ? span.LineSource : span.Source + (plain - span.Start);
}
