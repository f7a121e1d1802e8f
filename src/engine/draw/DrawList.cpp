#include "engine/draw/DrawList.h"

#include <algorithm>
#include <bit>

#include "engine/draw/Drawable.h"
#include "engine/draw/SortingGroup.h"
#include "engine/draw/SpriteMask.h"

namespace {

std::vector<Drawable*> drawables;
std::vector<SortingGroup*> groups;
std::vector<SpriteMask*> masks;

}  // namespace

void DrawList::Join(Drawable& drawable) {
  drawable.index_ = drawables.size();
  drawables.push_back(&drawable);
}

void DrawList::Leave(Drawable& drawable) {
  drawables.back()->index_ = drawable.index_;
  drawables[drawable.index_] = drawables.back();
  drawables.pop_back();
}

void DrawList::Join(SortingGroup& group) { groups.push_back(&group); }
void DrawList::Leave(SortingGroup& group) { std::erase(groups, &group); }
void DrawList::Join(SpriteMask& mask) { masks.push_back(&mask); }
void DrawList::Leave(SpriteMask& mask) { std::erase(masks, &mask); }

void DrawList::BeginFrame() {
  for (Drawable* const drawable : drawables) drawable->BeforeDraw();
}

void DrawList::Make() {
  scopes_.assign(1, {});
  byNode_.assign(std::bit_ceil((groups.size() + masks.size()) * 2 + 2), 0);
  for (const SortingGroup* const group : groups) ScopeOf(group->Host()).Group = group;
  for (const SpriteMask* const mask : masks) ScopeOf(mask->Host()).Mask = mask;
  for (size_t i = 1; i < scopes_.size(); ++i) scopes_[i].Above = Nearest(scopes_[i].Node->Parent());

  items_.clear();
  for (uint32_t i = 1; i < scopes_.size(); ++i)
    if (const SortingGroup* const group = scopes_[i].Group)
      Add(scopes_[i].Above, group->SortingLayer, group->SortingOrder, group->Age(), nullptr, i);
  for (Drawable* const drawable : drawables) {
    const uint32_t scope = Nearest(&drawable->Host());
    Add(scope, drawable->SortingLayer, drawable->SortingOrder, drawable->Age(), drawable, scope);
  }
  std::ranges::sort(
      items_, [](const Item& a, const Item& b) { return a.Place != b.Place ? a.Place < b.Place : a.Age < b.Age; });

  firsts_.assign(scopes_.size() + 1, items_.size());
  for (size_t i = items_.size(); i-- > 0;) firsts_[items_[i].Place >> 48] = i;
  for (size_t i = scopes_.size(); i-- > 0;) firsts_[i] = std::min(firsts_[i], firsts_[i + 1]);
  shown_.clear();
  Show(0);
}

uint32_t* DrawList::Slot(const Object* node) {
  const size_t last = byNode_.size() - 1;
  size_t at = (reinterpret_cast<uintptr_t>(node) >> 4) * 0x9E3779B97F4A7C15u >> 40 & last;
  while (byNode_[at] && scopes_[byNode_[at]].Node != node) at = (at + 1) & last;
  return &byNode_[at];
}

DrawList::Scope& DrawList::ScopeOf(const Object& node) {
  uint32_t* const slot = Slot(&node);
  if (!*slot) {
    *slot = static_cast<uint32_t>(scopes_.size());
    scopes_.push_back({&node});
  }
  return scopes_[*slot];
}

uint32_t DrawList::Nearest(const Object* from) {
  for (; from; from = from->Parent())
    if (const uint32_t found = *Slot(from)) return found;
  return 0;
}

void DrawList::Add(uint32_t in, int layer, int order, uint64_t age, Drawable* what, uint32_t scope) {
  while (in && !scopes_[in].Group) in = scopes_[in].Above;
  const uint64_t place =
      uint64_t{in} << 48 | uint64_t(layer & 0xFFFF) << 32 | (static_cast<uint32_t>(order) ^ 1u << 31);
  items_.push_back({place, age, what, scope});
}

void DrawList::Show(uint32_t group) {
  for (size_t i = firsts_[group]; i < firsts_[group + 1]; ++i) {
    const Item& item = items_[i];
    if (item.What)
      shown_.push_back({item.What, item.What->Bounds(), MaskFrom(item.Scope)});
    else
      Show(item.Scope);
  }
}

void DrawList::Draw(Painter& painter, Layers::Mask layers, const Object* below) const {
  uint32_t mask = 0;
  for (const Shown& shown : shown_) {
    const Object& host = shown.What->Host();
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
  const auto holds = [&](uint32_t mask) {
    uint32_t at = to;
    while (at && at != mask) at = MaskFrom(scopes_[at].Above);
    return at == mask;
  };
  for (; !holds(from); from = MaskFrom(scopes_[from].Above)) scopes_[from].Mask->End(painter);
  const auto begin = [&](auto&& self, uint32_t mask) -> void {
    if (mask == from) return;
    self(self, MaskFrom(scopes_[mask].Above));
    scopes_[mask].Mask->Begin(painter);
  };
  begin(begin, to);
}
