/*
 * Turns the running drawables, groups and masks into one flat drawing order. `Make` gathers what
 * any sight shows, gives each item a key of group, layer and order, sorts the items, and has
 * `Show` unfold groups in place. `Draw` then walks the result for one camera and switches masks
 * between neighbours. The registers are shared by all lists, and a list keeps bare pointers, so it
 * must be made again before it is drawn once something in it has gone.
 */
#include "engine/draw/DrawList.h"

#include <algorithm>
#include <unordered_map>
#include <utility>

#include "engine/draw/Drawable.h"
#include "engine/draw/SortingGroup.h"
#include "engine/draw/SpriteMask.h"

namespace {

std::vector<Drawable*> drawables;

// An object with a group or a mask. It becomes a scope only in lists that show something below it.
struct Decider {
  const SortingGroup* Group = nullptr;
  const SpriteMask* Mask = nullptr;
  uint64_t List = 0;  // the last one in which it was a scope
  uint32_t Scope = 0;
};
std::unordered_map<const Object*, Decider> deciders;
uint64_t listsMade = 0;

template <class Part>
void Resign(const Object& host, const Part* Decider::* part) {
  const auto found = deciders.find(&host);
  if (found == deciders.end()) return;
  found->second.*part = nullptr;
  if (!found->second.Group && !found->second.Mask) deciders.erase(found);
}

}  // namespace

void DrawList::Join(Drawable& drawable) {
  drawable.index_ = drawables.size();
  drawables.push_back(&drawable);
}

// The last drawable fills the gap, which mixes up the register; that does no harm, as `Make`
// sorts. The drawable must have joined before.
void DrawList::Leave(Drawable& drawable) {
  drawables.back()->index_ = drawable.index_;
  drawables[drawable.index_] = drawables.back();
  drawables.pop_back();
}

void DrawList::Join(SortingGroup& group) { deciders[&group.Host()].Group = &group; }
void DrawList::Leave(SortingGroup& group) { Resign(group.Host(), &Decider::Group); }
void DrawList::Join(SpriteMask& mask) { deciders[&mask.Host()].Mask = &mask; }
void DrawList::Leave(SpriteMask& mask) { Resign(mask.Host(), &Decider::Mask); }

void DrawList::BeginFrame() {
  // `BeforeDraw` must not enable or disable drawables, since that would change the vector during
  // this walk.
  for (Drawable* const drawable : drawables) drawable->BeforeDraw();
}

void DrawList::Make(std::span<const Sight> sights) {
  // A new number makes the scopes remembered in all deciders stale at once, without a pass to
  // clear them.
  ++listsMade;
  scopes_.assign(1, {});
  items_.clear();
  Layers::Mask seen = 0;
  // The union of all seen layers rules out many drawables before their bounds are worked out.
  for (const Sight& sight : sights) seen |= sight.Sees;
  for (Drawable* const drawable : drawables) {
    const Layers::Mask layer = Layers::Only(drawable->Host().Layer());
    if (!(seen & layer)) continue;
    const Rect bounds = drawable->Bounds();
    const auto shows = [&](const Sight& sight) { return sight.Sees & layer && bounds.Overlaps(sight.View); };
    if (std::ranges::none_of(sights, shows)) continue;
    const uint32_t scope = Nearest(&drawable->Host());
    Add(scope, drawable->SortingLayer, drawable->SortingOrder, {0, drawable->Age(), drawable, scope, bounds});
  }
  std::ranges::sort(
      items_, [](const Item& a, const Item& b) { return a.Place != b.Place ? a.Place < b.Place : a.Age < b.Age; });

  // Walking backwards leaves each group's lowest index. The second pass gives a scope without
  // items the start of the next, so its range is empty: with five items, three in scope 0 and two
  // in scope 2, the result is 0, 3, 3, 5.
  firsts_.assign(scopes_.size() + 1, items_.size());
  for (size_t i = items_.size(); i-- > 0;) firsts_[items_[i].Place >> 48] = i;
  for (size_t i = scopes_.size(); i-- > 0;) firsts_[i] = std::min(firsts_[i], firsts_[i + 1]);
  shown_.clear();
  Show(0);
}

std::vector<Drawable*> DrawList::AllInOrder() {
  const Sight all{Layers::Every, Everywhere};
  DrawList list;
  list.Make({&all, 1});
  std::vector<Drawable*> ordered;
  for (const Shown& shown : list.shown_) ordered.push_back(shown.What);
  return ordered;
}

// The scope that an object lies in. It is entered in the list, with those above it, when it is first asked for.
uint32_t DrawList::Nearest(const Object* from) {
  auto found = deciders.end();
  while (from && (found = deciders.find(from)) == deciders.end()) from = from->Parent();
  if (!from) return 0;
  Decider& decider = found->second;
  // The exchange marks the decider as entered in this list and tells whether it already was.
  if (std::exchange(decider.List, listsMade) == listsMade) return decider.Scope;

  // The enclosing scope is entered first, so `Above` is always a lower index than the scope's own.
  const uint32_t above = Nearest(from->Parent());
  decider.Scope = static_cast<uint32_t>(scopes_.size());
  scopes_.push_back({decider.Group, decider.Mask, above});
  // A group also takes a place among its neighbours above. A mask alone doesn't sort, so it gets
  // no item.
  if (const SortingGroup* const group = decider.Group)
    Add(above, group->SortingLayer, group->SortingOrder, {0, group->Age(), nullptr, decider.Scope, {}});
  return decider.Scope;
}

void DrawList::Add(uint32_t in, int layer, int order, Item item) {
  while (in && !scopes_[in].Group) in = scopes_[in].Above;
  // From the top, the key holds 16 bits of group, 16 of layer and 32 of order. Flipping the sign
  // bit puts negative orders first: -1 becomes 0x7FFFFFFF and 0 becomes 0x80000000.
  item.Place = uint64_t{in} << 48 | uint64_t(layer & 0xFFFF) << 32 | (static_cast<uint32_t>(order) ^ 1u << 31);
  items_.push_back(item);
}

void DrawList::Show(uint32_t group) {
  for (size_t i = firsts_[group]; i < firsts_[group + 1]; ++i) {
    const Item& item = items_[i];
    if (item.What)
      shown_.push_back({item.What, item.Bounds, MaskFrom(item.Scope)});
    else
      Show(item.Scope);
  }
}

void DrawList::Draw(Painter& painter, Layers::Mask layers, const Object* below) const {
  uint32_t mask = 0;
  for (const Shown& shown : shown_) {
    const Object& host = shown.What->Host();
    // The list serves all cameras, so each one has to leave out what only others see.
    if (!(layers & Layers::Only(host.Layer())) || !shown.Bounds.Overlaps(painter.View())) continue;
    if (below && !host.IsBelow(*below)) continue;
    if (shown.Mask != mask) ChangeMask(painter, mask, shown.Mask);
    mask = shown.Mask;
    shown.What->Draw(painter, host.World());
  }
  ChangeMask(painter, mask, 0);
}

// The nearest scope from here up that has a mask.
uint32_t DrawList::MaskFrom(uint32_t scope) const {
  while (scope && !scopes_[scope].Mask) scope = scopes_[scope].Above;
  return scope;
}

// Ends the masks that no longer hold, from the inside out, then begins those that do from now on.
void DrawList::ChangeMask(Painter& painter, uint32_t from, uint32_t to) const {
  // Tells whether a mask is `to` itself or encloses it. For 0 this is always true, which ends the
  // loop below at the latest.
  const auto holds = [&](uint32_t mask) {
    uint32_t at = to;
    while (at && at != mask) at = MaskFrom(scopes_[at].Above);
    return at == mask;
  };
  for (; !holds(from); from = MaskFrom(scopes_[from].Above)) scopes_[from].Mask->End(painter);
  // `from` is by now the innermost mask that both sides share. The recursion climbs to it and
  // begins the outer masks before the inner: going from B in A to C in A ends B and begins C,
  // while A stays.
  const auto begin = [&](auto&& self, uint32_t mask) -> void {
    if (mask == from) return;
    self(self, MaskFrom(scopes_[mask].Above));
    scopes_[mask].Mask->Begin(painter);
  };
  begin(begin, to);
}
