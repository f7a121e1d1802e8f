/*
 * Turns the game's requests into paths and calls for the cloud provider and brings the answers
 * into the form that callers expect. Init must succeed first: it sets auth_, and from then on
 * user_ follows the provider's sign-in event. Writes to the user's own place are refused at once
 * if nobody is signed in. A fetched save waits in the static LoadedData until it is accepted, and
 * the save code takes it through a hook.
 */
#include "flow/services/BackendManager.h"

#include "core/text/Format.h"
#include "core/util/Documents.h"
#include "core/util/Machine.h"
#include "flow/services/Services.h"
#include "save/Hooks.h"

namespace {

constexpr std::string_view UserDatas = "userDatas";

// The hooks are set during static initialization; the variables exist only to make these
// assignments run.
[[maybe_unused]] const auto takeLoadedData = Hooks::TakeLoadedData = BackendManager::TakeLoadedData;
[[maybe_unused]] const auto setUserData =
    Hooks::SetUserData = [](std::string_view root, std::string_view path, const std::string& json) {
      BackendManager::Inst().SetUserData(root, path, json);
    };

// A bad cast during the conversion counts as no data, like a reply that is no dictionary or lacks
// the entry. A malformed answer thus ends as a failed call and not as an exception in the
// provider's callback.
std::optional<std::any> DataOf(const std::any& reply) try {
  const auto* const entries = std::any_cast<Util::UntypedDictionary>(&reply);
  if (!entries) return std::nullopt;
  const auto typed = Util::ConvertDic<std::string, std::any>(*entries);
  const auto data = typed.find("data");
  return data == typed.end() ? std::nullopt : std::optional(data->second);
} catch (const std::bad_any_cast&) {
  return std::nullopt;
}

std::optional<std::string> AsText(const std::any& entry) {
  const auto* const text = std::any_cast<std::string>(&entry);
  return text ? std::optional(*text) : std::nullopt;
}

// An std::any matches only its exact type, so at most one of the reads fills the text; their
// arguments serve just to name the type. A value of another type, such as a plain int, gives an
// empty text and not nullopt, so Call still reports success. AsText is stricter.
std::optional<std::string> ToText(const std::any& entry) {
  std::string text;
  const auto read = [&]<class T>(T) {
    if (const auto* const value = std::any_cast<T>(&entry)) text = ValueToText(TypeOf<T>(), value);
  };
  read(std::string());
  read(bool());
  read(int64_t());
  read(double());
  return text;
}

}  // namespace

CloudProvider& BackendManager::Functions() { return *Services::Cloud; }

std::string BackendManager::TakeLoadedData() {
  // The text is copied before the clearing, which resets both the copy and the consent, so a
  // second call gets an empty text.
  const std::string data = accepted_ ? LoadedData.value_or("") : "";
  ClearLoadedData();
  return data;
}

void BackendManager::ClearLoadedData() {
  LoadedData.reset();
  accepted_ = false;
}

// The remembered user comes first. The provider is asked only if there is none and Init has set
// auth_, which covers a sign-in whose event hasn't arrived yet.
std::optional<CloudUser> BackendManager::User() const { return user_ || !auth_ ? user_ : auth_->CurrentUser(); }

void BackendManager::Init(Callback callback) {
  Activated = false;
  Functions().Init(Bind(this, [callback = std::move(callback)](BackendManager& self, eDependencyStatus status) {
    if (status != eDependencyStatus::Available) {
      Log::Error(Format("BackendManager:Init the cloud can't be used: {0}", NameOf(status)));
      return callback(false);
    }
    Activated = true;
    self.auth_ = &Functions();
    self.auth_->UserChanged.Add(&self, &BackendManager::AuthStateChanged);
    // Somebody may be signed in already, and the event tells only of changes after the
    // subscription.
    self.AuthStateChanged();
    if (self.IsValidUser() && Util::IsNetworkAble(false))
      Log::Info(Format("BackendManager:Init UserId={0}", self.UserId()));
    Log::Info("BackendManager:Init successfully");
    callback(true);
  }));
}

void BackendManager::AuthStateChanged() {
  const auto current = auth_->CurrentUser();
  // Besides skipping events without a change, this protects the next line: if current is empty and
  // differs from user_, then user_ holds a value.
  if (current == user_) return;
  if (!current) Log::Info("BackendManager:AuthStateChanged Signed out " + user_->Id);
  user_ = current;
  if (current) Log::Info(Format("BackendManager:AuthStateChanged Signed in {0} / {1}", current->Name, current->Id));
}

void BackendManager::SetupAuth(const std::string& authCode, std::function<void(const std::string&)> callback) {
  // Until Init has succeeded auth_ may be null, and the answer below would use it.
  if (!Activated) return callback({});
  Functions().SignIn(
      authCode, Bind(this, [callback = std::move(callback)](BackendManager& self, eTaskResult result) {
        if (result == eTaskResult::Succeeded) {
          // UserId prefers user_ to the provider's answer, so an earlier user left there would be
          // reported to the callback. AuthStateChanged finds no difference afterwards.
          self.user_ = self.auth_->CurrentUser();
          Log::Info(Format("BackendManager:SetupAuth successfully: {0} ({1})", self.DisplayName(), self.UserId()));
        } else {
          const auto flag = [result](eTaskResult asked) { return result == asked ? "True" : "False"; };
          Log::Info(Format("BackendManager:SetupAuth failed (IsCanceled:{0} IsFaulted:{1}", flag(eTaskResult::Canceled),
                           flag(eTaskResult::Faulted)));
        }
        callback(self.UserId());
      }));
}

void BackendManager::SetAsync(const std::string& rawJsonValue, Callback callback) {
  // An empty text is refused because Write replaces the whole stored save.
  if (!IsValidUser() || rawJsonValue.empty()) return callback(false);
  LogEvent("SetAsync");
  Functions().Write(GetRef(UserPath(UserDatas, {})), rawJsonValue, std::move(callback));
}

void BackendManager::GetAsync(Callback callback) {
  if (!IsValidUser()) return callback(false);
  LogEvent("GetAsync");
  // This isn't bound to the manager, since it touches only static members. A failed read leaves
  // the earlier copy and its consent as they were; a successful one that finds nothing stores an
  // empty text.
  Functions().Read(GetRef(UserPath(UserDatas, {})), [callback = std::move(callback)](bool success, const auto& json) {
    if (success) {
      LoadedData = json;
      accepted_ = false;  // that was for another copy
    }
    callback(success);
  });
}

void BackendManager::GetData(const std::string& path, DataCallback callback) {
  LogEvent("GetData");
  Functions().Read(GetRef(path), std::move(callback));
}

void BackendManager::GetOrderDatas(const std::string& path, const std::string& key, int count, DataCallback callback) {
  Functions().ReadLast(GetRef(path), key, count, std::move(callback));
}

void BackendManager::GetUserData(std::string_view root, std::string_view path, DataCallback callback) {
  LogEvent("GetUserData");
  GetData(UserPath(root, path), std::move(callback));
}

void BackendManager::SetUserData(std::string_view root, std::string_view path, const std::string& rawJsonValue,
                                 Callback callback) {
  if (!IsValidUser()) return callback(false);
  LogEvent("SetUserData");
  Functions().Write(GetRef(UserPath(root, path)), rawJsonValue, std::move(callback));
}

void BackendManager::SetUserTimestamp(std::string_view root, std::string_view path, Callback callback) {
  if (!IsValidUser()) return callback(false);
  Functions().WriteTime(GetRef(UserPath(root, path)), std::move(callback));
}

void BackendManager::CallFunctions(const std::string& functionName, const Arguments* data, DataCallback callback) {
  // The error codes are dropped here, so a refused call and an answer without a text look the same
  // to this callback.
  Call(functionName, data, AsText,
       [callback = std::move(callback)](bool success, const auto& text, const auto&) { callback(success, text); });
}

void BackendManager::CallFunctions(const std::string& functionName, const Arguments* data, ErrorCallback callback) {
  Call(functionName, data, ToText, std::move(callback));
}

void BackendManager::Call(const std::string& functionName, const Arguments* data, Reader read, ErrorCallback callback) {
  LogEvent("CallFunctions", {{"functionName", functionName}});
  // A failed reply gives false with its codes, and a reply without a value gives true with an
  // empty text. Otherwise success depends on the reader: if there is no entry "data" or it can't
  // be read, the callback gets false without codes. The reader is a plain function pointer, so
  // keeping it until the answer comes is harmless.
  Functions().Call(functionName, data, [read, callback = std::move(callback)](const CloudReply& reply) {
    if (!reply.Succeeded) return callback(false, {}, reply.ErrorCodes);
    if (!reply.Value.has_value()) return callback(true, {}, {});
    const auto entry = DataOf(reply.Value);
    const auto text = entry ? read(*entry) : std::nullopt;
    callback(text.has_value(), text.value_or(""), {});
  });
}

std::string BackendManager::CreatePath(std::string_view p1, std::string_view p2) { return Util::PathCombine({p1, p2}); }

std::string BackendManager::UserPath(std::string_view root, std::string_view path) const {
  // For root "userDatas" and user "42" the first part is "userDatas/42".
  return CreatePath(Format("{0}/{1}", root, UserId()), path);
}

void BackendManager::LogEvent(const std::string& name, std::map<std::string, std::string> parameters) const {
  // The map is taken by value so that the id can be added; it is empty if nobody is signed in.
  parameters["UserId"] = UserId();
  Functions().LogEvent(name, parameters);
}
