#pragma once

#include <memory>
#include <string>
#include <string_view>
#include <vector>

struct Sprite;

// A skin says which pictures the slots of a figure can show. Skins are copied and laid over each other freely; the
// pictures stay shared, so that giving one character another picture never shows on others.
class SkeletonSkin {
 public:
  struct Attachment {
    int Slot;
    std::string Name;
    std::shared_ptr<const Sprite> Picture;  // An attachment without a picture shows nothing.
  };

  std::string Name;

  const std::vector<Attachment>& Attachments() const { return attachments_; }
  const Attachment* Find(int slot, std::string_view name) const;
  void Set(int slot, std::string_view name, std::shared_ptr<const Sprite> picture);
  void Remove(int slot, std::string_view name);
  void Add(const SkeletonSkin& other);  // Where both skins have an attachment, `other` wins.
  void Clear() { attachments_.clear(); }

 private:
  std::vector<Attachment> attachments_;
};
