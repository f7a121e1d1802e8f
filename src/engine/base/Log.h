#pragma once

#include <string>
#include <string_view>

// Whatever goes wrong is written to the log, and the game goes on. Tests install a sink that fails them on an error.
namespace Log {
enum class Level { Info, Warning, Error };

void Info(std::string_view text);
void Warning(std::string_view text);
void Error(std::string_view text);

// The standard streams get only warnings and errors, unless `Verbose` is set.
inline bool Verbose = false;

// A sink receives every line in place of the standard streams. Setting a null sink restores them.
using Sink = void (*)(Level, std::string_view);
void SetSink(Sink sink);
}  // namespace Log
