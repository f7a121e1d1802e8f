/*
 * Takes a plain floating number from the pool, gives it the current font and starts it through
 * `FloatingText`. The label is sorted directly, without a sorting group. Its colour is held in
 * `PropBlock`, which is both what the label is given and what `GetColor` answers.
 */
#include "presentation/effects/TextEffect.h"

#include "core/Hooks.h"
#include "core/view/Colours.h"
#include "core/view/Labels.h"
#include "core/view/Sprites.h"
#include "data/SortingLayerUtil.h"
#include "engine/base/Random.h"
#include "engine/scene/ComponentClass.h"
#include "presentation/Hooks.h"
#include "presentation/sprites/FontManager.h"

COMPONENT(TextEffect);

TextEffect* TextEffect::Create(Vec3 pos, Vec3 ownerPos, std::string_view text, int textSize, Color textColor,
                               eStyle style) {
  TextEffect* const effect = ObjectPool::Spawn<TextEffect>(pos, Hooks::WorldNode(), true);
  if (!effect) return nullptr;
  effect->Set(ownerPos, text, textSize, textColor, style);
  effect->SetSorting(SortingLayerUtil::OBJECT_ID(), Hooks::SortingOrder(ownerPos) + 1);
  return effect;
}

void TextEffect::Set(Vec3 ownerPos, std::string_view text, int textSize, Color textColor, eStyle style) {
  // The font is fetched at every `Set`, so a reused effect follows a change of `CurFont`.
  Extension::SetFont(Label, FontManager::CurFont());
  Start(ownerPos, {}, text, static_cast<float>(textSize), textColor, style);
}

void TextEffect::SetColor(Color color) {
  // `PropBlock` has to be written first, since the label's property is set from it.
  PropBlock = color;
  Util::SetProperty(Label, &PropBlock);
}

float TextEffect::RandTime() const { return Random::Range(0.5f, 0.8f); }

void TextEffect::SetSortingLayer(int layer) { Extension::SetSortingLayer(Label, layer); }
void TextEffect::SetSortingOrder(int order) { Extension::SetSortingOrder(Label, order); }
