#include <algorithm>
#include <cmath>
#include <ranges>
#include <vector>

#include "combat/registry/CharManager.h"
#include "core/view/Cameras.h"
#include "engine/device/Screen.h"
#include "engine/scene/ComponentClass.h"
#include "engine/scene/Time.h"
#include "engine/text/WorldText.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/Label.h"
#include "engine/ui/LayoutGroup.h"
#include "engine/ui/UiGroup.h"
#include "engine/ui/UiImage.h"
#include "engine/ui/UiRoot.h"
#include "engine/ui/Widget.h"
#include "flow/messages/UIWindowNotice.h"
#include "hud/UIItemNotice.h"
#include "hud/control/ControlSelector.h"
#include "hud/control/UIItemControlTeamInventory.h"
#include "hud/control/UIWindowControl.h"
#include "hud/dialogs/ChatDialog.h"
#include "hud/dialogs/DropItemDialog.h"
#include "hud/dialogs/EnemyDialog.h"
#include "hud/dialogs/InjuryDialog.h"
#include "hud/dialogs/InteractionDialog.h"
#include "hud/dialogs/TeamDialog.h"
#include "hud/menu/UIWindowWorldHud.h"
#include "hud/popups/UIPopupMonologue.h"
#include "hud/status/UIWindowWorldMain.h"
#include "units/enemy/EnemyChar.h"
#include "units/squad/TeamChar.h"
#include "world/map/BgManager.h"
#include "world/npcs/NPC.h"

namespace {

constexpr float Plate = 0.4f;  // The name and the bar over a head, in map units
constexpr float Hip = 0.4f;    // Nobody misses the legs below this share of a body's height,
constexpr float Slim = 0.5f;   // and only the middle of its width is the body itself.
// So much is left over somebody who matters. Words would be read together with those below them.
constexpr float FadedKey = 0.35f, FadedWords = 0.2f;
constexpr float Core = 0.8f;  // Whoever is only touched by the edge of a key isn't covered.
constexpr float FadesIn = 0.15f, ComesBackIn = 0.8f;
constexpr float SidestepTime = 0.08f;
constexpr size_t Crowd = 7;  // Words over more than these would cover the fight.
// These are in units of the layout. From further away nobody could tell whose words they are.
constexpr float NoticeReach = 160, TargetReach = 80, SpeechReach = 260, PlaceReach = 90, LootReach = 90;
constexpr float RemarkEdge = 16;      // The panel of a remark is so much larger than its lines.
constexpr float Gap = 2, Margin = 6;  // beside other words, and from the edge of the screen

// It is quick to go and slow to come back, so that nothing flickers while people run about.
void Fade(UiRect& part, float to) {
  float& alpha = part.DrawnAlpha;
  alpha = to < alpha ? std::max(to, alpha - Time::RealDelta() / FadesIn)
                     : std::min(to, alpha + Time::RealDelta() / ComesBackIn);
}

// The eye loses words that jump.
Vec2 Sidestep(Vec2 now, Vec2 aim) { return aim + (now - aim) * std::exp(-Time::RealDelta() / SidestepTime); }

bool Covers(const std::vector<Rect>& places, const Rect& what) {
  return std::ranges::any_of(places, [&](const Rect& place) { return place.Overlaps(what); });
}

// Of somebody's body, this is what lies between two heights above the ground.
Rect PlaceOf(const BaseChar& who, float from, float to, float width = 1) {
  const Vec2 feet = who.Trans().Position(), half(who.Radius() * width, 0);
  return Rect::Between(Util::WorldToScreenPoint(feet - half + Vec2(0, from)),
                       Util::WorldToScreenPoint(feet + half + Vec2(0, to)));
}

// The lines of a text often take less than its rectangle.
Rect PlaceOf(const Label& words) {
  const Rect area = words.Area().Place();
  const Vec2 lines = Vec2(words.Lines().Width, words.Lines().Height) * UiRoot::PixelsPerUnit();
  const Vec2 corner = area.Min() + (area.Size() - lines) * ShareOf(words.Align);
  return {corner.x, corner.y, lines.x, lines.y};
}

// Where words lie when nothing shifts them. It goes by the full size of a bubble, also while that still grows.
Rect HomeOf(const UiRect& words, float pixelsPerUnit) {
  const Object& host = words.Host();
  const Rect area = words.Area();
  const Vec2 corner = Vec2(host.Parent()->Position()) + (Vec2(host.LocalPosition()) + area.Min()) * pixelsPerUnit;
  return {corner.x, corner.y, area.width * pixelsPerUnit, area.height * pixelsPerUnit};
}

// All of one kind that can be seen. A bubble begins and ends with no size at all.
template <class T>
std::vector<T*> Shown(const Object& layer = *UIWindowManager::Inst().UIDialog) {
  std::vector<T*> all;
  for (const Object* const each : layer.Children())
    if (T* const dialog = each->Live() && each->LocalScale() != Vec3() ? each->Get<T>() : nullptr)
      all.push_back(dialog);
  return all;
}

// The interface lies over the field, so in each frame it makes room for what one has to see: keys and lists turn
// see-through over whoever matters, and words step aside for plates, for keys and for each other.
class Overlay final : public Component {
 public:
  Overlay() { Order(LayoutGroup::Late + 1); }  // By then everything has its size and its place.

 private:
  void OnLateFrame() override;
  void FindPeople();
  void LookThrough(const Object& part);
  void PlaceNotices();
  void PlaceWords();
  void PlaceWords(UiRect& words, float reach, bool mayHide = false, float fullScale = 1);
  void PlaceName(WorldText& name);
  bool IsFree(const Rect& place) const { return !Covers(taken_, place); }
  Rect Nearest(const Rect& wanted, Vec2 now, float reach) const;

  std::vector<Rect> people_, taken_;              // in window pixels
  std::vector<LifeRef<UiRect>> placed_, before_;  // the words of this frame, and of the last
};

void Overlay::OnLateFrame() {
  const Vec2 screen = Screen::Size();
  const float margin = Margin * UiRoot::PixelsPerUnit(), far = screen.x + screen.y;
  taken_ = {{-far, -far, far + margin, 3 * far},
            {screen.x - margin, -far, far, 3 * far},
            {-far, -far, 3 * far, far + margin},
            {-far, screen.y - margin, 3 * far, far}};
  before_ = std::exchange(placed_, {});
  PlaceNotices();
  if (UIWindow::IsCovered() || !CharManager::IsValid()) return;
  FindPeople();
  for (const UIWindow* const window :
       std::initializer_list<UIWindow*>{UIWindowWorldMain::Inst(), UIWindowControl::This(), UIWindowWorldHud::Inst()})
    if (window) LookThrough(window->Host());
  PlaceWords();
}

// A notice comes below whoever speaks, and the one that it replaces fades below it. Like people, the words of a window
// are covered only where nothing else is free.
void Overlay::PlaceNotices() {
  people_.clear();
  const auto notices = Shown<UIItemNotice>(UIWindowManager::Find<UIWindowNotice>()->Host());
  if (const UIWindow* const window = notices.empty() ? nullptr : UIWindow::TopWindow())
    for (const Label* const words : window->Host().GetAllBelow<Label>(false)) people_.push_back(PlaceOf(*words));
  if (const UIPopupMonologue* const strip = UIPopupMonologue::Inst()) {
    const Rect lines = strip->Bg->Area().Place();
    taken_.push_back(Rect::Around(lines.Center(), lines.Size() + Vec2(2, 2) * RemarkEdge * UiRoot::PixelsPerUnit()));
  }
  for (const UIItemNotice* const notice : notices | std::views::reverse)
    PlaceWords(*notice->Note->Area().Parent(), NoticeReach);
}

// The leader, whoever is down, and foes. A boss has a long name.
void Overlay::FindPeople() {
  people_.clear();
  const auto add = [this](const BaseChar& who) { people_.push_back(PlaceOf(who, 0, who.Height() + Plate)); };
  for (const BossDialog* const boss : Shown<BossDialog>())
    people_.insert(people_.end(), {boss->Name->Area().Place(), boss->HP->Area().Parent()->Place()});
  for (const TeamChar* const member : CharManager::Inst().Teams)
    if (member->IsLeader() || member->IsInjury()) add(*member);
  for (const BaseChar* const other : CharManager::Inst().InCameraChars)
    if (other && other->IsEnemy() && other->IsLive()) add(*other);
}

// A part is whatever shows something, with all that lies on it. What lets fingers through only comes for a moment.
void Overlay::LookThrough(const Object& object) {
  if (!object.Live()) return;
  UiRect* const part = UiRect::Of(object);
  if (part && part->Group && !part->Group->BlocksTouches) return;
  if (!part || !part->Shown || part->Shown->Tint.a == 0) {
    for (const Object* const child : object.Children()) LookThrough(*child);
    return;
  }
  const Rect place = part->Place();
  const Rect core = Rect::Around(place.Center(), place.Size() * (part->DrawnAlpha < 1 ? 1 : Core));
  // A tray lies there because the player has opened it.
  const bool isTray = part->Get<ControlSelector>() || part->Get<UIItemControlTeamInventory>();
  Fade(*part, isTray || !Covers(people_, core) ? 1 : part->Get<Widget>() ? FadedKey : FadedWords);
  taken_.push_back(place);
}

// Plates, signs and marks stand where they are, and of all words those that are named first have the first choice.
void Overlay::PlaceWords() {
  const TeamChar* const leader = CharManager::LeaderInst();
  const Rect figure = leader ? PlaceOf(*leader, leader->Height() * Hip, leader->Height() + Plate, Slim) : Rect();
  for (const TeamDialog* const plate : Shown<TeamDialog>()) {
    const Rect place = plate->MyRect()->Place();
    Fade(*plate->MyRect(), plate->MyChar != leader && place.Overlaps(figure) ? FadedWords : 1);
    taken_.push_back(place);
  }
  for (const InjuryDialog* const sign : Shown<InjuryDialog>()) taken_.push_back(sign->Icon->Area().Parent()->Place());
  for (const InteractionDialog* const mark : Shown<InteractionDialog>())
    taken_.push_back((mark->IsActivated() ? mark->Activated : mark->Diactivated)->Area().Place());
  std::vector<EnemyDialog*> foes = Shown<EnemyDialog>();
  for (const BossDialog* const boss : Shown<BossDialog>()) {
    taken_.push_back(boss->Name->Area().Place());
    std::erase(foes, boss);
  }
  const auto matters = [](const EnemyDialog* foe) { return foe->IsTarget() || foe->Host().Get<EliteDialog>(); };
  for (const EnemyDialog* const foe : foes)
    if (matters(foe)) PlaceWords(foe->Name->Area(), TargetReach);
  for (const NPC* const npc : BgManager::Inst().Npcs)
    if (npc && npc->Name->Running()) PlaceName(*npc->Name);
  for (const ChatDialog* const bubble : Shown<ChatDialog>())
    PlaceWords(bubble->Bg->Area(), SpeechReach, false, bubble->FullScale);
  for (const EnemyDialog* const foe : foes)
    if (!matters(foe)) PlaceWords(foe->Name->Area(), 0, true);
  for (const DropItemDialog* const label : Shown<DropItemDialog>()) PlaceWords(*label->MyRect(), LootReach, true);
}

// New words come where they will stay. Those that may hide do so in a crowd, and where there is no room.
void Overlay::PlaceWords(UiRect& words, float reach, bool mayHide, float fullScale) {
  const float pixels = UiRoot::PixelsPerUnit() * fullScale;
  const Rect home = HomeOf(words, pixels);
  const Rect place = Nearest(home, home.Min() + words.DrawnOff * pixels, reach * pixels);
  const Vec2 aside = (place.Min() - home.Min()) / pixels;
  const bool isNew = std::find(before_.begin(), before_.end(), &words) == before_.end();
  words.DrawnOff = isNew ? aside : Sidestep(words.DrawnOff, aside);
  placed_.push_back(&words);
  const bool isShown = !mayHide || (CharManager::Inst().InCameraChars.size() <= Crowd && IsFree(place));
  Fade(words, isShown ? 1 : 0);
  if (isShown) taken_.push_back(place);
}

// These names are drawn in the world.
void Overlay::PlaceName(WorldText& name) {
  const Vec2 now = Util::WorldToScreenPoint(name.Bounds().Min());
  name.Host().LocalPosition({});
  const Rect area = name.Bounds();
  const Rect home = Rect::Between(Util::WorldToScreenPoint(area.Min()), Util::WorldToScreenPoint(area.Max()));
  const Rect place = Nearest(home, now, PlaceReach * UiRoot::PixelsPerUnit());
  const Vec2 aside = Sidestep(now - home.Min(), place.Min() - home.Min());
  name.Host().Position(Util::ScreenToWorldPoint(Vec2(Util::WorldToScreenPoint(name.Host().Position())) + aside));
  taken_.push_back(place);
}

// Looks for the nearest place that is free and in the window. It touches one thing on each axis, or stays as it is
// there. Of two that are about as near it is the one nearer to `now`, or words would run to and fro. People are covered
// only where nothing else is free.
Rect Overlay::Nearest(const Rect& wanted, Vec2 now, float reach) const {
  if (reach == 0) return wanted;
  const float gap = Gap * UiRoot::PixelsPerUnit();
  std::vector<float> ways[2]{{0}, {0}};
  const auto add = [&](int axis, float way) {
    if (std::abs(way) <= reach) ways[axis].push_back(way);
  };
  for (const auto* const places : {&taken_, &people_})
    for (const Rect& other : *places) {
      add(0, other.x - wanted.width - gap - wanted.x);
      add(0, other.x + other.width + gap - wanted.x);
      add(1, other.y - wanted.height - gap - wanted.y);
      add(1, other.y + other.height + gap - wanted.y);
    }
  for (std::vector<float>& axis : ways) std::ranges::sort(axis, {}, [](float way) { return std::abs(way); });

  Rect best = wanted;
  float least = Infinity;
  for (const float x : ways[0]) {
    if (std::abs(x) >= least) break;
    for (const float y : ways[1]) {
      if (std::abs(y) >= least) break;
      const Rect place{wanted.x + x, wanted.y + y, wanted.width, wanted.height};
      float cost = std::hypot(x, y) + (place.Min() - now).Length() / 2;
      if (cost >= least || !IsFree(place)) continue;
      if (Covers(people_, place)) cost += 3 * reach;  // No way within reach costs as much.
      if (cost >= least) continue;
      best = place;
      least = cost;
    }
  }
  return best;
}

COMPONENT(Overlay);

}  // namespace
