#pragma once

#include <functional>
#include <optional>
#include <string>

// Small documents from the web.
namespace Http {
// Exactly one answer, from a later frame of the game: the document, or nothing if it couldn't be had in time, has more
// than a megabyte or isn't from where it claims to be. Bind the callback to its owner, who may be gone by then.
using Answer = std::function<void(const std::optional<std::string>& document)>;
void Get(std::string_view url, float mostSeconds, Answer answer);

void Advance();  // for the frame loop: gives the answers that have come in
}  // namespace Http
