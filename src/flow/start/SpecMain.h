#pragma once

#include "core/object/Singleton.h"
#include "flow/start/TitleBG.h"

// `SpecMain` runs the scene "Spec", where a new player chooses how finely the game is drawn.
class SpecMain : public Singleton<SpecMain> {
 public:
  Ref<TitleBG> MyTitle;
  FIELDS(MyTitle)

 protected:
  void OnStart() override;
};
