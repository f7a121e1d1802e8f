#pragma once

#include "data/Accessor.h"

// This table says how loud single clips are played.
struct SoundInfo : Row {
  KEY(To<"sound">, SoundFileName);
  COLUMNS(float, Volume);
};

class SoundInfoTable final : public DataParser<SoundInfo> {};

class SOUND_INFO : public Accessor<SoundInfoTable> {
 public:
  static float GetVolume(std::string_view fileName);  // A clip without a row has the volume 1.
};
