/*
 * Speaks lines on one shared strip, one after another on real time. The first line spawns the
 * strip and later ones join its queue. Each line fades the strip in if it is hidden, types its
 * text and stands until its time is up; then the next one plays or the strip fades out and returns
 * to the pool.
 */
#include "hud/popups/UIPopupMonologue.h"

#include "combat/registry/CharManager.h"
#include "core/object/ObjectPool.h"
#include "core/text/Format.h"
#include "core/view/Labels.h"
#include "core/view/Layout.h"
#include "core/view/Tweens.h"
#include "core/view/Typing.h"
#include "engine/scene/Time.h"
#include "hud/dialogs/ChatDialog.h"
#include "hud/popups/UIPopupWarning.h"
#include "presentation/windows/UIWindowManager.h"
#include "screens/widgets/UIChar.h"
#include "units/squad/TeamChar.h"

COMPONENT(UIPopupMonologue);

namespace {

constexpr float FadeInTime = 0.25f, FadeOutTime = 0.5f, LetterTime = 0.03f;
constexpr float LineHeight = 20;
constexpr int FewestLines = 2;  // The strip always has room for these.

std::string Filled(std::string_view text, const UIPopupMonologue::Texts& args) {
  // Without arguments the text is taken as it is and is not formatted at all.
  return args.empty() ? std::string(text) : FormatList(text, std::vector<FormatValue>(args.begin(), args.end()));
}

}  // namespace

void UIPopupMonologue::OnPlace() { Group = &Host().GetOrAdd<UiGroup>(); }

void UIPopupMonologue::Show(std::string_view charID, const Texts& texts, float duration, bool warning,
                            const Texts& args) {
  for (const std::string& text : texts) Show(charID, text, duration, warning, args);
}

void UIPopupMonologue::Show(std::string_view charID, std::string_view text, float duration, bool warning,
                            const Texts& args) {
  if (text.empty()) return;
  Data line{std::string(charID), Filled(text, args), duration, warning};
  if (inst_) {
    // Only a repeat of the current line is dropped; the waiting lines are not compared. The
    // current line counts until the fade-out has ended.
    if (inst_->Confirm(charID, line.Text)) inst_->Datas.push_back(std::move(line));
    return;
  }
  inst_ = ObjectPool::Spawn<UIPopupMonologue>(UIWindowManager::Inst().UIOver.Get());
  if (!inst_) return;
  inst_->Init();
  inst_->MyRect()->AnchoredPosition({});  // The pool has put it into the middle.
  // An alpha of 0 makes Play fade the strip in before it types.
  inst_->Group->Alpha = 0;
  inst_->Datas.clear();
  inst_->Play(std::move(line));
}

bool UIPopupMonologue::Confirm(std::string_view charID, std::string_view text) const {
  return !CurData || CurData->CharID != charID || CurData->Text != text;
}

void UIPopupMonologue::Play(Data data) {
  CurData = std::move(data);
  // The time starts before the fade-in, so a line of 3.75 seconds has 3.5 left once the strip is
  // fully visible.
  endTime_ = Time::RealNow() + CurData->Duration;
  isUpdate_ = true;
  typing_.Stop();
  Contents->Text.clear();
  Char->SetPublic(CurData->CharID);
  SetLine(1);
  // Between two queued lines the strip is still visible, and the typing starts at once.
  if (Group->Alpha != 0) return Type();
  Extension::DOFade(Group, 0, 1, FadeInTime, true, [this] { Type(); });
}

void UIPopupMonologue::Type() {
  typing_ = Util::PlayTweenText(Contents, CurData->Text, LetterTime).OnStep([this] {
    SetLine(Util::GetLabelLine(Contents));
  });
  if (CurData->Warning) UIPopupWarning::Show(CurData->Duration);
  // The speaker's own chat animation needs a valid CharManager and no open window, and plays only
  // for a member of the team.
  if (UIWindow::TopWindow() || !CharManager::IsValid()) return;
  if (TeamChar* const member = CharManager::Inst().GetTeamChar(CurData->CharID))
    ChatDialog::Play(*member, ChatDialogData::CreateNone());
}

// The text stretches with its background.
void UIPopupMonologue::SetLine(int lines) {
  // One or two lines give a height of 40, three give 60.
  Extension::SetHeight(*Bg, LineHeight * static_cast<float>(std::max(lines, FewestLines)));
}

void UIPopupMonologue::OnLateFrame() {
  if (!isUpdate_ || Time::RealNow() < endTime_) return;
  // The flag is cleared so that the fade-out isn't started again on each frame.
  isUpdate_ = false;
  OnNext();
}

void UIPopupMonologue::OnNext() {
  if (!Datas.empty()) return PlayNext();
  Extension::DOFade(Group, 1, 0, FadeOutTime, true, [this] {
    // A line that came in during the fade-out has waited in the queue. It is played on the same
    // strip, which fades in again because its alpha is 0.
    if (!Datas.empty()) return PlayNext();
    CurData.reset();
    inst_ = nullptr;
    RemovePooly();
  });
}

void UIPopupMonologue::PlayNext() {
  Data next = std::move(Datas.front());
  Datas.pop_front();
  Play(std::move(next));
}
