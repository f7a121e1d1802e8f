/*
 * Each hook enters itself in one shared list when constructed, and counts the answers it is given.
 */
#include "core/Hook.h"

#include <string>

#include "engine/base/Log.h"

namespace {

// The list is built on first use, since inline hooks may register before this file's own globals
// exist.
std::vector<const AnyHook*>& Hooks() {
  static std::vector<const AnyHook*> all;
  return all;
}

}  // namespace

AnyHook::AnyHook(std::string_view name) : name_(name) { Hooks().push_back(this); }

const std::vector<const AnyHook*>& AnyHook::All() { return Hooks(); }

bool AnyHook::TakeAnswer() {
  if (++answers_ > 1) Log::Error("the hook " + std::string(name_) + " has an answer already");
  return answers_ == 1;
}
