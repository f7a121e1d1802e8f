#pragma once

#include <string_view>
#include <vector>

#include "engine/skeleton/Skeleton.h"

// Objects on the bones of the skeleton beside it: they go where a bone goes, or the bone goes where they are. Made on
// demand; a skeleton without this component has none.
class BoneFollowers : public Component {
 public:
  enum class Mode : uint8_t { Follow, Drive };

  Object* Root();  // on the first bone, mirrored like the skeleton; null while that has no figure
  void RemoveRoot();

  // "gun1/mag": the object of that name below `under`, then the one below that. What is missing is made on the bone of
  // its name, in the given mode. "root" is `under` itself. Null when there is no such bone.
  Object* Find(std::string_view path, Object& under, Mode mode = Mode::Follow);

 protected:
  void OnWake() override;

 private:
  friend class Skeleton;
  struct Follower {
    Ref<Object> Who, Under;
    int Bone, UnderBone;  // the latter -1 below any other object
    Mode How;
  };

  Object& Make(std::string_view name, int bone, Object& under, Mode mode);
  Affine Ground(const Follower& follower) const;  // the parent object, as the skeleton's bones count
  void Drive();                                   // before the bones are placed
  void Follow();                                  // after that

  Ref<Skeleton> skeleton_;
  Ref<Object> root_;
  std::vector<Follower> followers_;
};
