#pragma once

#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/scene/ComponentClass.h"

class Camera;
class GunSprite;
class RawImage;
class Texture;

// The picture of a weapon with its parts. A camera of its own takes it whenever the weapon changes.
class UIGun : public Component {
 public:
  Ref<GunSprite> Gun;
  Ref<RawImage> Img;
  Ref<Camera> Cam;
  FIELDS(Gun, Img, Cam)
  std::shared_ptr<Texture> RT;

  void Set(std::string_view itemID, const std::vector<std::string>& partIDs = {});
  void InitRT(int size);
  void ResetRT();

 protected:
  void OnLateFrame() override;

 private:
  void KeepOnStage();

  bool isStale_ = false;  // The texture doesn't show the present weapon yet.
};
