#pragma once

#include "data/Accessor.h"
#include "data/enums/Animation.h"

// This table says which clip, named `Path`/`Value`, serves which purpose. Of several clips, the first that the skeleton
// has is taken.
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
