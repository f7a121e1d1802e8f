#pragma once

#include <string>

#include "flow/messages/UIWindowNotice.h"
#include "hud/UIItemNotice.h"
#include "presentation/windows/UIWindowManager.h"

// The answer is what the player was last told, or empty once that has gone.
inline std::string LastNotice(int layer = 0) {
  const auto& lines = UIWindowManager::Find<UIWindowNotice>()->GetItems(layer);
  return lines.empty() ? "" : lines.back()->Note->Text;
}
