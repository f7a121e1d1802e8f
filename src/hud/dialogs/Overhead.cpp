#include "hud/dialogs/Overhead.h"

#include <algorithm>
#include <vector>

#include "combat/character/BaseChar.h"
#include "core/view/Cameras.h"
#include "engine/scene/Time.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/UiImage.h"
#include "hud/dialogs/InteractionDialog.h"
#include "hud/dialogs/TeamDialog.h"
#include "hud/status/UIWindowWorldMain.h"
#include "presentation/windows/UIWindowManager.h"

namespace {

constexpr double ComesBackAfter = 0.4;
constexpr float HalfBody = 0.25f;  // in map units

std::vector<Rect> taken;

// One sees through the list of missions, so words behind it would spoil both.
void LeaveOutMissions() {
  const UIWindowWorldMain* const main = UIWindowWorldMain::Inst();
  if (main && main->IsShow()) taken.push_back(Overhead::PlaceOf(*main->MissionScroll->Content));
}

Rect BodyOf(const BaseChar& member) {
  const Vec3 feet = member.Trans().Position(), top = member.LocalTop * member.Scale(), half(HalfBody, 0);
  return Rect::Between(Util::WorldToScreenPoint(feet - half), Util::WorldToScreenPoint(feet + top + half));
}

void PlaceSquad(const Object& layer) {
  std::vector<TeamDialog*> plates = layer.GetAllBelow<TeamDialog>(false);
  std::erase_if(plates, [](const TeamDialog* plate) { return !plate->MyChar; });
  std::ranges::stable_partition(plates, [](const TeamDialog* plate) { return plate->MyChar->IsLeader(); });
  for (TeamDialog* const plate : plates) plate->TakePlace();
  // A plate may hang over a comrade's legs, but whatever comes after the plates leaves the people free, too.
  for (const TeamDialog* const plate : plates) taken.push_back(BodyOf(*plate->MyChar));
}

// What can be searched or talked to shows that by its mark.
void LeaveOutMarks(const Object& layer) {
  for (InteractionDialog* const mark : layer.GetAllBelow<InteractionDialog>(false)) {
    mark->UpdatePos();
    taken.push_back(Overhead::PlaceOf((mark->IsActivated() ? mark->Activated : mark->Diactivated)->Area()));
  }
}

}  // namespace

void Overhead::Update() {
  static auto frame = Time::Frame() - 1;
  if (std::exchange(frame, Time::Frame()) == Time::Frame()) return;
  taken.clear();
  const Object& layer = *UIWindowManager::Inst().UIDialog;
  LeaveOutMissions();
  LeaveOutMarks(layer);
  PlaceSquad(layer);
}

Rect Overhead::PlaceOf(const UiRect& element) {
  const Rect area = element.Area();
  return Rect::Between(element.Host().ToWorld(area.Min()), element.Host().ToWorld(area.Max()));
}

bool Overhead::IsFree(const Rect& place) {
  Update();
  return std::ranges::none_of(taken, [&](const Rect& other) { return other.Overlaps(place); });
}

void Overhead::Take(const Rect& place) {
  Update();
  taken.push_back(place);
}

bool Overhead::Patience::Shows(bool hasRoom) {
  if (!hasRoom) lacked_ = Time::Now();
  return shows_ = hasRoom && (shows_ || Time::Now() - lacked_ > ComesBackAfter);
}
