#pragma once

#include <string_view>
#include <vector>

#include "engine/skeleton/Skeleton.h"

// `BoneFollowers` ties objects to the bones of the skeleton on the same object: an object follows its bone, or drives
// it. The objects are made on demand; a skeleton without this component has none.
class BoneFollowers : public Component {
 public:
  enum class Mode : uint8_t { Follow, Drive };

  // The root object lies on the first bone and is mirrored like the skeleton. It is null while the skeleton has no
  // figure.
  Object* Root();
  void RemoveRoot();

  // `Find` follows a path such as "gun1/mag" down from `under`; "root" is `under` itself. A missing object is made on
  // the bone of its name, in the given mode. The result is null when there is no such bone.
  Object* Find(std::string_view path, Object& under, Mode mode = Mode::Follow);

 protected:
  void OnWake() override;

 private:
  friend class Skeleton;
  struct Follower {
    Ref<Object> Who, Under;
    int Bone, UnderBone;  // `UnderBone` is -1 if `Under` isn't on a bone.
    Mode How;
  };

  Object& Make(std::string_view name, int bone, Object& under, Mode mode);
  // `Ground` is the pose of the follower's parent, in the space of the bones.
  Affine Ground(const Follower& follower) const;
  void Drive();   // `Drive` runs before the bones are placed.
  void Follow();  // `Follow` runs after the bones are placed.

  Ref<Skeleton> skeleton_;
  Ref<Object> root_;
  std::vector<Follower> followers_;
};
