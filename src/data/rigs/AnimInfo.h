#pragma once

#include "data/Accessor.h"
#include "data/enums/Animation.h"

// Which clip of a skeleton, named `Path`/`Value`, serves which purpose. Of several the first that it has is taken.
struct AnimInfo : Row {
  KEY(int, Index);
  COLUMNS(eAnimCategory, AnimCategory);
  COLUMNS(eAnimClipType, Clip);
  COLUMNS(Text, Path, Value);
};

class AnimInfoTable final : public DataParser<AnimInfo> {};

class ANIM_INFO : public Accessor<AnimInfoTable> {
 public:
  static std::vector<const AnimInfo*> Get(const std::vector<eAnimCategory>& categories);
};
