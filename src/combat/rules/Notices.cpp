/*
 * Looks up texts by key and shows them as notices or as a question, and words the remaining
 * cooldown.
 */
#include "combat/rules/Notices.h"

#include "core/text/STRING.h"
#include "presentation/sound/SoundManager.h"
#include "presentation/windows/MESSAGE.h"
#include "presentation/windows/NOTICE.h"

void GameUtil::Notice(std::string_view key) { NOTICE::Show(STRING::Get(key)); }

bool GameUtil::Refuse(std::string_view key) {
  Notice(key);
  return false;
}

void GameUtil::Ask(std::string_view titleKey, std::string_view key, std::function<void()> onOK) {
  MESSAGE::Show(eMessageType::OKCancel, titleKey.empty() ? "" : STRING::Get(titleKey), STRING::Get(key),
                [onOK = std::move(onOK)](eMessageResultType result) {
                  // Any other answer drops the action. `onOK` must hold a function, since calling
                  // an empty one throws.
                  if (result == eMessageResultType::OK) onOK();
                });
}

// Whoever is refused has to wait, if only for a frame, so it never says 0.
std::string GameUtil::GetCooltimeText(float seconds) {
  // From one second up the text has no decimals, below that it has one: 12.3 becomes 12, and 0.03
  // is raised to 0.1.
  seconds = std::max(seconds, 0.1f);
  return STRING::GetFormat("TXT_CONTROL_COOLTIME", Format(seconds >= 1 ? "{0:F0}" : "{0:F1}", seconds));
}

void GameUtil::NoticeCoolTime(float seconds) {
  NOTICE::Show(GetCooltimeText(seconds));
  SoundManager::Inst().PlaySound("COOLTIME_SOUND");
}
