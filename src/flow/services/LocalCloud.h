#pragma once

#include "flow/services/CloudProvider.h"

// `LocalCloud` is a cloud without a network: one document in the services' folder. It knows the player whose account
// lies in that folder.
class LocalCloud : public CloudProvider {
 public:
  void Init(std::function<void(eDependencyStatus)> answer) override;

  void SignIn(const std::string& authCode, std::function<void(eTaskResult)> answer) override;
  void SignOut() override { SetUser({}); }
  std::optional<CloudUser> CurrentUser() const override { return user_; }

  void Write(const CloudRef& at, const std::string& json, Done answer) override;
  void WriteTime(const CloudRef& at, Done answer) override;
  void Read(const CloudRef& at, Document answer) override;
  void ReadLast(const CloudRef& at, const std::string& key, int count, Document answer) override;

  void Call(const std::string& function, const Arguments* data, std::function<void(const CloudReply&)> answer) override;
  void LogEvent(const std::string&, const std::map<std::string, std::string>&) override {}  // No statistics are kept.

 private:
  void SetUser(std::optional<CloudUser> user);

  std::optional<CloudUser> user_;
};
