/*
 * Passes notices on to Hooks, and installs Fail as the handler for failures reported through the
 * data layer's hooks.
 */
#include "presentation/windows/NOTICE.h"

#include "data/Hooks.h"
#include "presentation/Hooks.h"
#include "presentation/sound/SoundManager.h"

namespace NOTICE {
namespace {

// The variable exists only for the assignment in its initializer, which sets the hook during
// static initialization.
[[maybe_unused]] const auto noticeFail = Hooks::NoticeFail = Fail;

}  // namespace

bool IsShow() { return Hooks::IsNoticeShown(); }

void Show(std::string_view text, float delay, int layer, float duration, Callback callback) {
  Hooks::ShowNotice(text, delay, layer, duration, std::move(callback));
}

void Fail(std::string_view text, bool sound) {
  Show(text);
  if (sound) SoundManager::Inst().PlaySound("S_UI_BT_FAIL");
}

void AllClear() { Hooks::ClearNotices(0); }

}  // namespace NOTICE
