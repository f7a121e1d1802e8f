#pragma once

#include <functional>
#include <optional>
#include <string>

// `Http` fetches small documents from the web.
namespace Http {
// Each request is answered exactly once, in a later frame. The answer is empty if the document didn't arrive in time,
// is larger than a megabyte or isn't from where it claims to be. Bind the callback to its owner, who may be gone by
// then.
using Answer = std::function<void(const std::optional<std::string>& document)>;
void Get(std::string_view url, float mostSeconds, Answer answer);

void Advance();  // The frame loop calls this to deliver the answers that have come in.
}  // namespace Http
