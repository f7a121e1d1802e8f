/*
 * Finds the settings of a tracer type by walking the list from the front, so the first of two
 * entries with the same type wins.
 */
#include "save/combat/GameData.h"

#include <algorithm>

#include "engine/scene/ComponentClass.h"

COMPONENT(GameData);

const GameData::TracerData* GameData::GetTracer(eTracerType type) const {
  const auto tracer = std::ranges::find(TracerDatas, type, &TracerData::Type);
  return tracer == TracerDatas.end() ? nullptr : &*tracer;
}

Color GameData::GetTracerColor(eTracerType type) const {
  const TracerData* const tracer = GetTracer(type);
  return tracer ? tracer->Color : Color();
}
