#include "engine/scene/ComponentClass.h"
#include "flow/messages/UIWindowWaiting.h"
#include "presentation/windows/MESSAGE.h"
#include "presentation/windows/NOTICE.h"

namespace {

// The game has a question, over whatever else stands in the template, and some news.
class Asking : public Component {
 public:
  eMessageType Type = eMessageType::OKCancel;
  std::string Title, Text, Value, News, Waiting;
  int Most = 0;
  FIELDS(Type, Title, Text, Value, News, Waiting, Most)

 private:
  void OnFirstFrame() override {
    if (!Text.empty() && Most) MESSAGE::ShowCounter(Type, Title, Text, Most / 2, Most, {});
    if (!Text.empty() && !Most) MESSAGE::Show(Type, Title, Text, Value, {});
    if (!News.empty()) NOTICE::Show(News);
    if (!Waiting.empty()) UIWindowWaiting::SHOW(Waiting);
  }
};

COMPONENT(Asking);

}  // namespace
