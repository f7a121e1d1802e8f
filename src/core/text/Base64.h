#pragma once

#include <cstdint>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

// Base64 turns bytes into a text that a document can hold.
namespace Base64 {

using Bytes = std::vector<uint8_t>;

std::string Write(const Bytes& bytes);
std::optional<Bytes> Read(std::string_view stored);  // An empty or damaged text gives no value.

}  // namespace Base64
