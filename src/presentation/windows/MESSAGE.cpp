/*
 * Passes questions for the player on to Hooks. The shorter forms of Show fill in an empty title or
 * value and end in the longest form, while the counter has a hook of its own.
 */
#include "presentation/windows/MESSAGE.h"

#include "presentation/Hooks.h"

namespace MESSAGE {

bool IsShow() { return Hooks::IsMessageShown(); }

void Show(eMessageType type, std::string_view msg, Callback callback) { Show(type, {}, msg, std::move(callback)); }
void Show(eMessageType type, std::string_view title, std::string_view msg, Callback callback) {
  Show(type, title, msg, {}, std::move(callback));
}
void Show(eMessageType type, std::string_view title, std::string_view msg, std::string_view value, Callback callback) {
  Hooks::ShowMessage(type, title, msg, value, std::move(callback));
}

void ShowCounter(eMessageType type, std::string_view title, std::string_view msg, int cur, int max,
                 CountCallback callback) {
  Hooks::ShowCounter(type, title, msg, cur, max, std::move(callback));
}

// The function runs again after this call has returned, so whatever it captures by reference must
// live as long as it is in use.
void UpdateContent(std::function<std::string()> content) { Hooks::UpdateMessage(std::move(content)); }

}  // namespace MESSAGE
