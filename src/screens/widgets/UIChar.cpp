/*
 * Puts a character's portrait on an image, either a shared one found by id or one handed over to
 * the widget. SetPublic delays a new portrait until the second end of a frame, while Set shows its
 * own at once.
 */
#include "screens/widgets/UIChar.h"

#include "engine/ui/RawImage.h"
#include "presentation/portraits/CharRTManager.h"

COMPONENT(UIChar);

void UIChar::OnPlace() {
  if (!Img) Img = Get<RawImage>();
}

// Hiding the widget ends its wait, and it must not come back without a picture.
void UIChar::OnDisable() { ShowRT(); }

void UIChar::SetPublic(std::string_view charID, bool keepLive, bool forceVehicle) {
  waiting_.Stop();
  DisableRT();
  SetTex(nullptr);
  ICharRT* rt = nullptr;
  CharRTManager& portraits = CharRTManager::Inst();
  // A face is tried first where wanted; if there is none, the ordinary portrait is fetched.
  bool isNew = IsFace && portraits.GetRT(std::string(IFaceRT::Mark).append(charID), keepLive, false, rt);
  if (!rt) isNew = portraits.GetRT(charID, keepLive, forceVehicle, rt);
  CharRT = rt;
  if (rt && isNew && Running())
    waiting_ = StartRoutine(ShowWhenDrawn());
  else
    ShowRT();
}

Routine UIChar::ShowWhenDrawn() {
  co_await EndOfFrame();
  co_await EndOfFrame();
  ShowRT();
}

void UIChar::ShowRT() {
  if (CharRT) SetTex(CharRT->GetTexture());
}

void UIChar::Set(ICharRT* rt) {
  ResetRT();
  CharRT = rt;
  ShowRT();
}

void UIChar::ResetRT() {
  waiting_.Stop();
  // The manager may already be gone when this runs, so it is asked for only while valid.
  if (CharRT && CharRTManager::IsValid()) CharRTManager::Inst().Remove(CharRT.Get());
  CharRT = nullptr;
  SetTex(nullptr);
}

void UIChar::DisableRT() {
  if (CharRT) CharRT->GetSceneObject().Active(false);
}

void UIChar::SetTex(std::shared_ptr<Texture> texture) {
  if (!Img) return;
  // The test has to come before the move, which leaves the pointer empty.
  Img->Enabled(texture != nullptr);
  Img->Picture = std::move(texture);
}

float UIChar::PlayOnce(std::string_view clip) { return CharRT ? CharRT->PlayOnce(clip) : 0; }
