/*
 * Plays the cloud with a single JSON file in the services folder. Each read parses the file afresh
 * into a Tree and copies the result out as text. Each write goes through Services::Change, builds
 * the whole document anew with one place replaced, and stores it. Signing in compares the code
 * with the id of the stored local account.
 */
#include "flow/services/LocalCloud.h"

#include <simdjson.h>

#include <algorithm>
#include <filesystem>
#include <span>
#include <tuple>

#include "core/util/Collections.h"
#include "engine/base/Json.h"
#include "engine/base/Text.h"
#include "engine/device/Files.h"
#include "engine/scene/Time.h"
#include "flow/services/LocalAccount.h"
#include "flow/services/ServerData.h"
#include "flow/services/Services.h"

namespace {

using simdjson::dom::element;
using simdjson::dom::object;
using Parts = std::span<const std::string_view>;

constexpr std::string_view File = "cloud.json", Damaged = "cloud-damaged.json";
constexpr int NotFound = 5;

// The parts are views into at.Path and must not outlive it. An empty path is the root and has no
// parts.
std::vector<std::string_view> PartsOf(const CloudRef& at) {
  return at.Path.empty() ? std::vector<std::string_view>() : Split(at.Path, '/');
}

std::string Quoted(std::string_view text) { return Json::Write(std::string(text)); }

// What lies at the path, if anything.
std::optional<element> Find(element from, Parts path) {
  // Each step replaces the element by its child. Looking up a key in something that is no object
  // fails too, so a path through a number finds nothing.
  for (const std::string_view part : path)
    if (from[part].get(from) != simdjson::SUCCESS) return std::nullopt;
  // A stored null counts as nothing there.
  return from.is_null() ? std::nullopt : std::optional(from);
}

// The document with `json` at the path; what is no object on the way gives way to one.
std::string With(const std::optional<element>& old, Parts path, const std::string& json) {
  // The text goes in unchecked, so Write tests it with IsJson first. At the root it replaces the
  // whole document.
  if (path.empty()) return json;
  std::string text = Quoted(path.front()) + ":";
  object members;
  const bool known = old && old->get(members) == simdjson::SUCCESS;
  // The changed member is written first and the others follow. Putting 3 at a/d in
  // {"a":{"b":1},"c":2} gives {"a":{"d":3,"b":1},"c":2}.
  text += With(known ? Find(*old, path.first(1)) : std::nullopt, path.subspan(1), json);
  if (known)
    for (const auto [key, value] : members)
      if (key != path.front()) text += "," + Quoted(key) + ":" + simdjson::minify(value);
  return "{" + text + "}";
}

// The cloud's document. What it hands out lives as long as it does.
class Tree {
 public:
  // A missing file is an empty document, but one that exists and can't be read leaves text_ empty,
  // and then Put refuses to write. If the text was read but doesn't parse, only whole_ is empty,
  // and Put can keep the text aside.
  Tree() : text_(Files::Exists(File, Services::Folder()) ? Files::Read(File, Services::Folder()) : "{}") {
    if (text_ && parser_.parse(*text_).get(root_) == simdjson::SUCCESS) whole_ = root_;
  }

  bool Readable() const { return whole_.has_value(); }
  std::optional<element> At(const CloudRef& at) const { return whole_ ? Find(*whole_, PartsOf(at)) : std::nullopt; }

  bool Put(const CloudRef& at, const std::string& json) const {
    // A damaged file is replaced only once it is kept aside, since somebody may still want to mend it.
    if (!whole_ && !(text_ && Files::Write(Damaged, *text_, Services::Folder()))) return false;
    return Files::Write(File, With(whole_, PartsOf(at), json), Services::Folder());
  }

 private:
  std::optional<std::string> text_;
  // The elements point into this parser's memory, so results must be turned into text before the
  // Tree goes.
  simdjson::dom::parser parser_;
  element root_;
  std::optional<element> whole_;
};

bool IsJson(const std::string& text) {
  simdjson::dom::parser parser;
  return parser.parse(text).error() == simdjson::SUCCESS;
}

std::string TextOf(const std::optional<element>& value) {
  return value ? std::string(simdjson::minify(*value)) : std::string();
}

// By what lies at their key: nothing, then numbers, then texts.
std::tuple<int, double, std::string_view> Rank(element child, std::string_view key) {
  double number = 0;
  std::string_view text;
  if (child[key].get(text) == simdjson::SUCCESS) return {2, 0, text};
  // Braces evaluate from left to right, so number is filled before it is read. Whole numbers
  // convert to double and compare with fractions by value.
  return {child[key].get(number) == simdjson::SUCCESS, number, {}};
}

std::string LastOf(object children, std::string_view key, int count) {
  std::vector<std::pair<std::string_view, element>> sorted;
  for (const auto [name, child] : children) sorted.emplace_back(name, child);
  // The order is ascending, and children of equal rank keep their order in the document.
  std::ranges::stable_sort(sorted, {}, [&](const auto& child) { return Rank(child.second, key); });
  std::string text;
  // Of the values 5, 9 and 7 a count of 2 gives 7 and then 9. A negative count gives none, and one
  // that is too large gives all.
  for (const auto& [name, child] : std::span(sorted).last(std::min<size_t>(std::max(count, 0), sorted.size())))
    text += (text.empty() ? "" : ",") + Quoted(name) + ":" + std::string(simdjson::minify(child));
  return "{" + text + "}";
}

}  // namespace

void LocalCloud::Init(std::function<void(eDependencyStatus)> answer) {
  std::error_code error;
  std::filesystem::create_directories(Services::Folder(), error);
  // The folder itself decides, not the result of creating it, which is also false if the folder
  // was there before. The error argument keeps both calls from throwing.
  const bool usable = std::filesystem::is_directory(Services::Folder(), error);
  Services::Answer(std::move(answer), usable ? eDependencyStatus::Available : eDependencyStatus::UnavailableOther);
}

void LocalCloud::SignIn(const std::string& authCode, std::function<void(eTaskResult)> answer) {
  const auto account = LocalAccount::Stored();
  Services::Answer([this, authCode, account, answer] {
    const bool known = account && account->Id == authCode;
    // The user is set before the answer, so listeners of UserChanged hear of him first. A wrong
    // code leaves the current user as he was.
    if (known) SetUser(CloudUser{account->Id, account->Name});
    answer(known ? eTaskResult::Succeeded : eTaskResult::Faulted);
  });
}

void LocalCloud::SetUser(std::optional<CloudUser> user) {
  // The new user is already in place when the event runs, and an unchanged one raises none.
  if (std::exchange(user_, user) != user) UserChanged();
}

void LocalCloud::Write(const CloudRef& at, const std::string& json, Done answer) {
  Services::Change([at, json, answer = std::move(answer)](bool isFree) {
    // The Tree is made only here, inside the change, so that the new document builds on the file
    // as it is now and not as it was when Write was called.
    Services::Answer(answer, isFree && IsJson(json) && Tree().Put(at, json));
  });
}

void LocalCloud::WriteTime(const CloudRef& at, Done answer) {
  Write(at, std::to_string(Time::UtcMs()), std::move(answer));
}

void LocalCloud::Read(const CloudRef& at, Document answer) {
  const Tree tree;
  // A file that can't be read gives false; a place with nothing in it gives true and an empty
  // text.
  Services::Answer(std::move(answer), tree.Readable(), TextOf(tree.At(at)));
}

void LocalCloud::ReadLast(const CloudRef& at, const std::string& key, int count, Document answer) {
  const Tree tree;
  const auto found = tree.At(at);
  object children;
  const bool any = found && found->get(children) == simdjson::SUCCESS;
  Services::Answer(std::move(answer), tree.Readable(), any ? LastOf(children, key, count) : std::string());
}

void LocalCloud::Call(const std::string& function, const Arguments*, std::function<void(const CloudReply&)> answer) {
  CloudReply reply;
  // The key must be a std::string and the value a text, since BackendManager looks for exactly
  // these types. Any other function fails with an error code.
  if (function == "Util_GetServerData")
    reply.Value = Util::UntypedDictionary{{std::string("data"), Json::Write(ServerData{true, Time::UtcMs()})}};
  else
    reply = {.Succeeded = false, .ErrorCodes = {NotFound}};
  Services::Answer(std::move(answer), reply);
}
