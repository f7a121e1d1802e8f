#pragma once

#include <any>
#include <map>
#include <optional>
#include <string>
#include <vector>

#include "engine/base/Enumeration.h"
#include "engine/scene/Event.h"

ENUMERATION(eDependencyStatus, Available, UnavailableDisabled, UnavailableMissing, UnavailableUpdating,
            UnavailableOther)
ENUMERATION(eTaskResult, Succeeded, Canceled, Faulted)

struct CloudUser {
  std::string Id, Name;
  bool operator==(const CloudUser&) const = default;
};

// A `CloudRef` is a place in the cloud's tree of documents, given from the root as in "userDatas/ID".
struct CloudRef {
  std::string Path;
};

// A `CloudReply` is what a function of the cloud has answered: nothing, or a value of a type that its caller knows.
struct CloudReply {
  std::any Value;
  bool Succeeded = true;
  std::vector<int> ErrorCodes;
};

// A `CloudProvider` is what the game needs of a cloud. Each question is answered exactly once, on the main thread and
// not before the next frame.
class CloudProvider {
 public:
  using Done = std::function<void(bool success)>;
  // `json` is empty if nothing is stored there.
  using Document = std::function<void(bool success, const std::string& json)>;
  using Arguments = std::map<std::string, std::any>;

  virtual ~CloudProvider() = default;

  virtual void Init(std::function<void(eDependencyStatus)> answer) = 0;

  virtual void SignIn(const std::string& authCode, std::function<void(eTaskResult)> answer) = 0;
  virtual void SignOut() = 0;
  virtual std::optional<CloudUser> CurrentUser() const = 0;
  Event<> UserChanged;

  // `Write` replaces all that is stored there.
  virtual void Write(const CloudRef& at, const std::string& json, Done answer) = 0;
  virtual void WriteTime(const CloudRef& at, Done answer) = 0;  // The time is that of the cloud's own clock.
  virtual void Read(const CloudRef& at, Document answer) = 0;
  virtual void ReadLast(const CloudRef& at, const std::string& key, int count, Document answer) = 0;

  virtual void Call(const std::string& function, const Arguments* data,
                    std::function<void(const CloudReply&)> answer) = 0;
  virtual void LogEvent(const std::string& name, const std::map<std::string, std::string>& parameters) = 0;
};
