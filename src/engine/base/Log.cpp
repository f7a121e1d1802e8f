/*
 * Passes every line to one replaceable function, which by default prints it to standard output or
 * standard error.
 */
#include "engine/base/Log.h"

#include <cstdio>

namespace Log {
namespace {

void ToStreams(Level level, std::string_view text) {
  if (level == Level::Info && !Verbose) return;
  // The level's number is the index here, so the marks must keep the order of `Level`.
  static const char* const marks[] = {"", "warning: ", "error: "};
  FILE* const out = level == Level::Info ? stdout : stderr;
  std::fprintf(out, "%s%.*s\n", marks[static_cast<int>(level)], static_cast<int>(text.size()), text.data());
}

Sink current = ToStreams;

}  // namespace

void Info(std::string_view text) { current(Level::Info, text); }
void Warning(std::string_view text) { current(Level::Warning, text); }
void Error(std::string_view text) { current(Level::Error, text); }
void SetSink(Sink sink) { current = sink ? sink : ToStreams; }

}  // namespace Log
