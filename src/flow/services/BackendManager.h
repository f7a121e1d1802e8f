#pragma once

#include "core/object/PersistentSingleton.h"
#include "core/util/Collections.h"
#include "flow/services/CloudProvider.h"

// `BackendManager` is the game's way to the cloud: the copy of the save, the functions that run there, and who is
// signed in. Answers come later, so bind callbacks to their owner, who may be gone by then. Only a request that can't
// even be sent is answered at once.
class BackendManager : public PersistentSingleton<BackendManager> {
 public:
  using Callback = std::function<void(bool success)>;
  using DataCallback = std::function<void(bool success, const std::string& data)>;  // `data` is empty if there is none.
  using ErrorCallback = std::function<void(bool success, const std::string& data, const std::vector<int>& errorCodes)>;
  using Arguments = CloudProvider::Arguments;

  inline static bool Activated = false;  // Check this before using the cloud.

  // `LoadedData` is the copy of the save as it was last fetched, in JSON. The next start of the game takes it if the
  // player has agreed, and drops it otherwise.
  inline static std::optional<std::string> LoadedData;
  static void AcceptLoadedData() { accepted_ = LoadedData.has_value(); }
  static std::string TakeLoadedData();
  static void ClearLoadedData();

  bool IsValidUser() const { return User().has_value(); }
  std::string UserId() const { return User().value_or(CloudUser()).Id; }
  std::string DisplayName() const { return User().value_or(CloudUser()).Name; }

  void Init(Callback callback = Ignore);
  // `SetupAuth` signs in with the code that the player's account gives for the cloud.
  void SetupAuth(
      const std::string& authCode, std::function<void(const std::string& userId)> callback = [](const auto&) {});
  void SignOut() { Functions().SignOut(); }

  // These write and fetch the whole copy of the save. `GetAsync` leaves it in `LoadedData`.
  void SetAsync(const std::string& rawJsonValue, Callback callback);
  void GetAsync(Callback callback);

  void GetData(const std::string& path, DataCallback callback);
  void GetOrderDatas(const std::string& path, const std::string& key, int count, DataCallback callback);
  // These read and write below the user's own place in `root`.
  void GetUserData(std::string_view root, std::string_view path, DataCallback callback);
  void SetUserData(std::string_view root, std::string_view path, const std::string& rawJsonValue,
                   Callback callback = Ignore);
  void SetUserTimestamp(std::string_view root, std::string_view path, Callback callback = Ignore);

  // A cloud function answers with a dictionary, whose entry "data" goes to the callback. The first overload accepts
  // only a text there; the second also tells why a call has failed.
  void CallFunctions(const std::string& functionName, const Arguments* data, DataCallback callback);
  void CallFunctions(const std::string& functionName, const Arguments* data, ErrorCallback callback);

  static std::string CreatePath(std::string_view p1, std::string_view p2);
  static CloudRef DB_User() { return {}; }
  static CloudRef GetRef(std::string_view path) { return {CreatePath(DB_User().Path, path)}; }
  static CloudProvider& Functions();
  static const Util::UntypedDictionary& CastDict(const Util::UntypedDictionary& dictionary) {
    return Util::CastDict(dictionary);
  }

 private:
  using Reader = std::optional<std::string> (*)(const std::any& entry);

  static void Ignore(bool) {}

  std::optional<CloudUser> User() const;
  void AuthStateChanged();
  std::string UserPath(std::string_view root, std::string_view path) const;
  void LogEvent(const std::string& name, std::map<std::string, std::string> parameters = {}) const;
  void Call(const std::string& functionName, const Arguments* data, Reader read, ErrorCallback callback);

  CloudProvider* auth_ = nullptr;
  std::optional<CloudUser> user_;

  inline static bool accepted_ = false;
};
