/*
 * Draws a portrait for each pair of look and image, once, when the sheet wakes. A sitter far from
 * the origin carries a skeleton and a camera that draws into a texture of its own. The portrait
 * manager lists the sitter and updates its frame, and the image of the same index then gets that
 * texture.
 */
#include "core/view/Textures.h"
#include "engine/draw/Camera.h"
#include "engine/scene/ComponentClass.h"
#include "engine/scene/Layers.h"
#include "engine/skeleton/Skeleton.h"
#include "engine/ui/RawImage.h"
#include "presentation/portraits/CharRTManager.h"

namespace {

// Somebody off the map with a camera of his own, as the screens' rigs are.
class Sitter : public Component, public ICharRT {
 public:
  void Sit(const std::string& look, const std::string& clip, int index) {
    look_ = look;
    // A step of 4 units per index keeps sitters apart: index 2 stands at (-1000, -1008).
    Host().Position({-1000, -1000.f - 4 * static_cast<float>(index)});
    Object& body = Object::Create(look, &Host());
    // The body stays inactive until the skeleton has its figure, look and clip.
    body.Active(false);
    body.LocalPosition({0, -0.75f});
    Skeleton& skeleton = body.Add<Skeleton>();
    skeleton.Figure = skeleton.Pictures = "People";
    skeleton.Look = look;
    skeleton.Clip = clip;
    body.Active(true);
    camera_ = Template::Make("Prefab/PortraitCamera", &Host())->Get<Camera>();
    camera_->Only = &Host();
    camera_->Target = Util::CreateRenderTexture("CharRT", 1024, 1024, 0);
    Host().LayerBelow(Layers::Find("CharUI"));
  }

  Object& GetSceneObject() override { return Host(); }
  // Sit has to run first, since camera_ is empty until then.
  std::shared_ptr<Texture> GetTexture() override { return camera_->Target; }
  void Remove() override { Host().Destroy(); }
  std::string GetCharID() const override { return look_; }
  float PlayOnce(std::string_view) override { return 0; }
  void Reload() override {}
  bool ConfirmNPC() const override { return false; }

 private:
  std::string look_;
  Ref<Camera> camera_;
};

// Drawn one after the other through the game's own queue, and then shown as the interface does.
class PortraitSheet : public Component {
 public:
  std::vector<std::string> Looks;
  std::string Clip;
  std::vector<Ref<RawImage>> Images;
  FIELDS(Looks, Clip, Images)

 private:
  void OnWake() override {
    CharRTManager& portraits = CharRTManager::Inst();
    // The shorter list decides: with 3 looks and 2 images, the third look gets no sitter.
    for (size_t i = 0; i < Looks.size() && i < Images.size(); ++i) {
      Sitter& sitter = Object::Create(Looks[i], &portraits.Host()).Add<Sitter>();
      sitter.Sit(Looks[i], Clip, portraits.NextIndex());
      sitter.Host().Active(false);
      portraits.List.emplace_back(&sitter);
      portraits.UpdateFrame(sitter, true);
      Images[i]->Picture = sitter.GetTexture();
    }
  }
};

}  // namespace

COMPONENT(PortraitSheet);
