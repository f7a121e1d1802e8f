#pragma once

#include <string>

#include "core/object/SimpleObj.h"
#include "presentation/portraits/ICharRT.h"
#include "screens/portraits/PortraitStage.h"

// Shows the bust of a character, which `content/art/figures/busts` draws under the name of the skin that he wears.
class RT_Face : public Portrait<SimplePoolObj, IFaceRT> {
 public:
  Ref<Skeleton> Anim;
  std::string CharID;

  bool Load(std::string_view charID, int index) override;
  void Act(std::string_view mood, bool isTalking) override;
  void Remove() override;
  std::string GetCharID() const override { return std::string(Mark) + CharID; }
  float PlayOnce(std::string_view) override { return 0; }
  bool ConfirmNPC() const override { return true; }
};
