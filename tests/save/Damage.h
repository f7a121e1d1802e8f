#pragma once

#include <map>
#include <random>
#include <string>
#include <string_view>
#include <vector>

// A `Damage` spoils JSON documents so that they are still JSON: values are missing, doubled, misspelt, of another kind,
// absurd or in each other's place. The same seed does the same.
class Damage {
 public:
  explicit Damage(uint32_t seed) : chance_(seed) {}

  std::string Done(std::string_view json, int times);
  std::string Log;  // This tells what has been done to the last document.

 private:
  struct Node {
    std::string Name;  // Only a member of an object has a name.
    std::string Text;  // This is a value without parts, as the document writes it.
    char Open = 0;     // The bracket of a value with parts is '{' or '['.
    std::vector<Node> Parts;

    bool IsText() const { return Text.starts_with('"'); }
    bool IsSameKind(const Node& other) const { return Open == other.Open && IsText() == other.IsText(); }
  };
  // A kind is a place in the document, whatever the numbers of the items on the way.
  using Kinds = std::map<std::string, std::vector<Node*>>;

  template <class Element>
  static Node Read(std::string_view name, const Element& from);
  static std::string Write(const Node& node);
  static void Sort(Node& node, const std::string& kind, Kinds& kinds);

  void Spoil(Node& root);
  void Swap(Node& node, Kinds& kinds);
  void Misspell(Node& node, Kinds& kinds);
  size_t Any(size_t count) { return chance_() % count; }

  std::mt19937 chance_;
};
