#include "engine/scene/ComponentClass.h"
#include "flow/start/UIWindowLoadingMain.h"

namespace {

// The way to somewhere, half behind.
class Loading : public Component {
  void OnFirstFrame() override {
    UIWindowLoadingMain::Play();
    UIWindowLoadingMain::SetProgress(0.6f);
  }
};

COMPONENT(Loading);

}  // namespace
