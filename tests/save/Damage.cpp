/*
 * Reads a JSON text into a tree of nodes, changes the tree at random places and writes it back as
 * text. Each round of `Spoil` first has `Sort` list the nodes by their place in the document, then
 * draws a place, one of its nodes and a way to spoil it. All draws come from one generator, so the
 * result depends on the seed, the document and the calls made before. `Log` gathers a phrase for
 * each round.
 */
#include "tests/save/Damage.h"

#include <simdjson.h>

#include <algorithm>
#include <array>

using simdjson::dom::element;

// Being a template over the element lets the header do without simdjson. The nodes copy all their
// text, so the tree doesn't need the parser once it is built.
template <class Element>
Damage::Node Damage::Read(std::string_view name, const Element& from) {
  Node node{std::string(name)};
  simdjson::dom::object members;
  simdjson::dom::array items;
  // `get` returns an error code, which is zero when the value has the type asked for.
  if (!from.get(members)) {
    node.Open = '{';
    for (const auto [key, value] : members) node.Parts.push_back(Read(key, value));
  } else if (!from.get(items)) {
    node.Open = '[';
    for (const element item : items) node.Parts.push_back(Read({}, item));
  } else {
    // The value stays as JSON text, quotes and escapes included. `IsText` knows a string by its
    // opening quote.
    node.Text = simdjson::minify(from);
  }
  return node;
}

std::string Damage::Write(const Node& node) {
  if (!node.Open) return node.Text;
  std::string text(1, node.Open);
  for (const Node& part : node.Parts) {
    // Only the bracket is there before the first part, so the comma starts with the second.
    if (text.size() > 1) text += ',';
    if (node.Open == '{') text += '"' + part.Name + "\":";
    text += Write(part);
  }
  return text + (node.Open == '{' ? '}' : ']');
}

// Items of an array have no name, so they all share one path: in {"Items":[{"Key":1},{"Key":2}]}
// both keys are under "/Items//Key". The root is in no list and is never drawn itself.
void Damage::Sort(Node& node, const std::string& kind, Kinds& kinds) {
  for (Node& part : node.Parts) {
    const std::string below = kind + "/" + part.Name;
    kinds[below].push_back(&part);
    Sort(part, below, kinds);
  }
}

std::string Damage::Done(std::string_view json, int times) {
  simdjson::dom::parser parser;
  // The conversion to `element` throws if the text can't be parsed.
  Node root = Read({}, element(parser.parse(json.data(), json.size())));
  Log.clear();
  while (times-- > 0) Spoil(root);
  return Write(root);
}

// A late game has thousands of monsters and one leader, so the kind is drawn first.
void Damage::Spoil(Node& root) {
  // Small values, negative ones and the limits of 32-bit and 64-bit integers.
  static constexpr std::array numbers{
      "0", "-1", "1", "5", "99", "-99", "1000000", "-3000000", "2147483647", "-2147483648", "9223372036854775807"};
  // The lists point into the tree, and a round may move or drop nodes, so they are made anew each
  // time.
  Kinds kinds;
  Sort(root, {}, kinds);
  const auto& [kind, nodes] = *std::next(kinds.begin(), static_cast<std::ptrdiff_t>(Any(kinds.size())));
  Node& node = *nodes[Any(nodes.size())];
  Log += kind + " ";
  // The way is 0 once in 60 draws and otherwise 1 to 19: 1 and 2 make a null, 3 to 5 copy another
  // value, and the rest depend on what the node is.
  const size_t way = Any(60) ? 1 + Any(19) : 0;  // A document with a wrong kind is refused, so there is little to see.
  if (way == 0) {
    Log += "is of another kind";
    // The "[]" is plain text in a node without a bracket, and `Write` puts it out as it stands.
    node = {node.Name, node.Open ? "7" : "[]"};
  } else if (way < 3) {
    Log += "is missing";
    node = {node.Name, "null"};
  } else if (way < 6) {
    Swap(node, kinds);
  } else if (node.Open && !node.Parts.empty()) {
    const size_t at = Any(node.Parts.size());
    Log += way < 13 ? "has one twice" : "has one less";
    if (way < 13)
      node.Parts.push_back(Node(node.Parts[at]));
    else
      node.Parts.erase(node.Parts.begin() + static_cast<std::ptrdiff_t>(at));
  } else if (node.IsText()) {
    Misspell(node, kinds);
  } else if (node.Text == "true" || node.Text == "false") {
    node.Text = node.Text == "true" ? "false" : "true";
    Log += "is " + node.Text;
  } else if (!node.Open) {
    // A null gets here too and becomes a number. An empty object or array fits none of these
    // branches and stays as it is.
    node.Text = numbers[Any(numbers.size())];
    Log += "is " + node.Text;
  }
  Log += "; ";
}

// The copy goes one way: the other node keeps its value. Nothing happens if the two differ in
// bracket, or if just one of them is a string.
void Damage::Swap(Node& node, Kinds& kinds) {
  auto& [kind, nodes] = *std::next(kinds.begin(), static_cast<std::ptrdiff_t>(Any(kinds.size())));
  Node& other = *nodes[Any(nodes.size())];
  if (!node.IsSameKind(other)) return;
  Log += "is " + kind;
  const Node copy = other;  // The other may be a part of this one, or the reverse.
  node.Text = copy.Text;
  node.Parts = copy.Parts;
}

// One name may be wrong, or another version may have called this one otherwise, or all of its kind.
void Damage::Misspell(Node& node, Kinds& kinds) {
  // The loop changes this very node, perhaps before it meets the others that have to match its old
  // text.
  const std::string before = node.Text;
  // 0 and 1 change this node alone, 2 each string with the same text, and 3 each string at the
  // same place. The X goes behind the opening quote, so "Gun" becomes "XGun".
  const size_t how = Any(4);
  Log += "is not " + before + std::array{"", "", " everywhere", " nor are the others"}[how];
  for (auto& [kind, nodes] : kinds) {
    const bool isKind = std::ranges::count(nodes, &node) > 0;
    for (Node* const each : nodes)
      if (each->IsText() && (each == &node || (how == 2 && each->Text == before) || (how == 3 && isKind)))
        each->Text.insert(1, "X");
  }
}
