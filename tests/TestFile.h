#pragma once

#include <string>
#include <string_view>

// The full path of a file that lies beside the tests: "engine/sounds".
std::string TestFile(std::string_view path);
