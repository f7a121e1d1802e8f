#pragma once

#include "core/object/Singleton.h"
#include "data/enums/Items.h"
#include "engine/base/Curve.h"
#include "engine/draw/SpriteRef.h"

// `GameData` holds what is tuned by hand for the world: how things move, and what shots leave behind.
class GameData : public Singleton<GameData> {
 public:
  struct TracerData {
    eTracerType Type = eTracerType::None;
    SpriteRef Mat;
    ::Color Color;
    FIELDS(Type, Mat, Color)
  };

  float TileSizeRate = 1;
  Curve CurveDash, CurveKnockback, CurveGrenadeMove, CurveDashAtk, CurveThrowMove;
  std::vector<TracerData> TracerDatas;
  // These factors scale how fast things fly and burst on the maps of Olympus. Casings use the inverse of their factor.
  float OlympusProjectileSpeed = 0.8f, OlympusShellSpeed = 0.8f, OlympusExplosionFXSpeed = 0.8f,
        OlympusBloodHitFxSpeed = 0.8f, OlympusEndFXSpeed = 0.8f, OlympusHitFXSpeed = 0.8f;
  FIELDS(TileSizeRate, CurveDash, CurveKnockback, CurveGrenadeMove, CurveDashAtk, CurveThrowMove, TracerDatas,
         OlympusProjectileSpeed, OlympusShellSpeed, OlympusExplosionFXSpeed, OlympusBloodHitFxSpeed, OlympusEndFXSpeed,
         OlympusHitFXSpeed)

  const TracerData* GetTracer(eTracerType type) const;
  Color GetTracerColor(eTracerType type) const;  // A type without an entry is white.
};
