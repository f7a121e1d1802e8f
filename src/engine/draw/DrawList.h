#pragma once

#include <cstdint>
#include <span>
#include <vector>

#include "engine/draw/Painter.h"
#include "engine/scene/Layers.h"

class Drawable;
class Object;
class SortingGroup;
class SpriteMask;

// A `DrawList` holds everything that shows in the world, in the order in which it is drawn. It is made once a frame for
// all cameras.
class DrawList {
 public:
  static constexpr Rect Everywhere{-1e6f, -1e6f, 2e6f, 2e6f};

  // A `Sight` is what one camera looks at.
  struct Sight {
    Layers::Mask Sees;
    Rect View;
  };

  static void BeginFrame();
  // Only what lies in one of the sights is sorted: a map holds many times what the cameras see.
  void Make(std::span<const Sight> sights);
  static std::vector<Drawable*> AllInOrder();

  // `Draw` shows what is in view on these layers; if `below` is given, only what lies below that object.
  void Draw(Painter& painter, Layers::Mask layers, const Object* below) const;

  static void Join(Drawable& drawable);
  static void Leave(Drawable& drawable);
  static void Join(SortingGroup& group);
  static void Leave(SortingGroup& group);
  static void Join(SpriteMask& mask);
  static void Leave(SpriteMask& mask);

 private:
  // A scope is an object that sorts or masks everything below it.
  struct Scope {
    const SortingGroup* Group = nullptr;
    const SpriteMask* Mask = nullptr;
    uint32_t Above = 0;  // This is the enclosing scope; scope 0 is the world.
  };
  struct Item {
    uint64_t Place, Age;
    Drawable* What;  // `What` is null if the item stands for the sorting group of its scope.
    uint32_t Scope;
    Rect Bounds;
  };
  struct Shown {
    Drawable* What;
    Rect Bounds;
    uint32_t Mask;
  };

  uint32_t Nearest(const Object* from);
  void Add(uint32_t in, int layer, int order, Item item);
  void Show(uint32_t group);

  uint32_t MaskFrom(uint32_t scope) const;
  void ChangeMask(Painter& painter, uint32_t from, uint32_t to) const;

  std::vector<Scope> scopes_;
  std::vector<Item> items_;
  std::vector<size_t> firsts_;  // The items of each scope begin at these indices.
  std::vector<Shown> shown_;
};
