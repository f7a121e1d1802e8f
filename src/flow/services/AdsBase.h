#pragma once

#include "engine/scene/Ref.h"
#include "flow/services/AdsProvider.h"

// An `AdsBase` holds one ad: it fetches the ad, keeps it until it is shown, and then fetches the next.
class AdsBase : public Tracked {
 public:
  enum class Result {
    NotLoaded,  // There was no ad, and fetching has now begun.
    Request,    // An ad is already being fetched.
    Failed,
    Cancel,  // The ad was closed; this also follows a reward.
    Success  // The player has earned the reward.
  };
  using Receiver = std::function<void(Result)>;

  std::string AosId, IosId, AosTestId, IosTestId;
  FIELDS(AosId, IosId, AosTestId, IosTestId)

  const std::string& AdUnitID() const { return AosId; }

  virtual bool IsValid() const { return !AosId.empty(); }
  virtual bool IsRequest() const { return isRequest_; }
  virtual void IsRequest(bool request) { isRequest_ = request; }
  virtual bool IsLoaded() const { return AdInst && AdInst->CanShow(); }
  virtual void Init() {
    if (!IsLoaded()) Request(false);
  }
  virtual bool Show(Receiver callbackResult) {
    CallbackResult = std::move(callbackResult);
    return true;
  }
  virtual void Request(bool /*force*/) {}
  virtual void Close() {}

 protected:
  Receiver CallbackResult;
  std::unique_ptr<Ad> AdInst;

 private:
  bool isRequest_ = false;
};

class AdsInterstitial : public AdsBase {
 public:
  bool IsShow = false;  // The ad is on the screen.

  bool Show(Receiver callbackResult) override;
  void Request(bool force) override;

 private:
  void OnLoad(std::unique_ptr<Ad> ad, const std::string& error);
  void OnEnd();
};

class AdsReward : public AdsBase {
 public:
  bool Show(Receiver callbackResult) override;
  void Request(bool force) override;

 private:
  void OnLoad(std::unique_ptr<Ad> ad, const std::string& error);
};
