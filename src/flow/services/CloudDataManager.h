#pragma once

#include <functional>
#include <string>
#include <string_view>

#include "engine/scene/Component.h"

// `CloudDataManager` stands for the saved games of the account's own service. The game keeps its copy in the cloud
// instead, so nothing is sent from here.
class CloudDataManager : public Component {
 public:
  static constexpr std::string_view m_saveFileName = "game_save_data";

  bool isProcessing = false;
  bool isSuccess = false;
  std::string loadedData;

  bool LoadFromCloud(std::function<void(const std::string& data)> /*afterLoad*/) const { return !isProcessing; }
  bool SaveToCloud(const std::string& data, std::function<void(bool success)> /*afterSave*/) {
    loadedData = data;
    return true;
  }

  static std::string_view StringToBytes(std::string_view text) { return text; }
  static std::string BytesToString(std::string_view bytes) { return std::string(bytes); }
  static void ShowMessage(std::string_view /*text*/) {}
};
