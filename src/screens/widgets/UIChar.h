#pragma once

#include <memory>
#include <string_view>

#include "engine/scene/ComponentClass.h"

class ICharRT;
class RawImage;
class Texture;

// Shows the portrait of a character: one that all windows share, or one that belongs to this widget.
class UIChar : public Component {
 public:
  Ref<RawImage> Img;    // It is the widget's own graphic unless the template names another.
  bool IsFace = false;  // It shows large faces, where there are any.
  FIELDS(Img, IsFace)
  LifeRef<ICharRT> CharRT;

  // With `keepLive` the portrait goes on moving. `forceVehicle` keeps that of a vehicle when those of NPCs are freed.
  void SetPublic(std::string_view charID, bool keepLive = false, bool forceVehicle = false);
  void Set(ICharRT* rt);  // The widget frees this portrait when it is given the next one.
  void ResetRT();
  void DisableRT();
  void SetTex(std::shared_ptr<Texture> texture);
  float PlayOnce(std::string_view clip);  // The answer is the clip's length, or 0 without a portrait.

 protected:
  void OnPlace() override;
  void OnDisable() override;

 private:
  Routine ShowWhenDrawn();
  void ShowRT();

  RoutineHandle waiting_;
};
