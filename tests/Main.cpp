/*
 * Runs all tests with the log watched and the player's files kept in a temporary folder.
 */
#include <gtest/gtest.h>

#include <cstdlib>
#include <filesystem>

#include "engine/device/Files.h"
#include "engine/scene/Scene.h"
#include "tests/Logged.h"

int main(int argc, char** argv) {
  testing::InitGoogleTest(&argc, argv);
  // The list of listeners owns the watcher and deletes it.
  testing::UnitTest::GetInstance()->listeners().Append(new LogWatch);

  std::string files = testing::TempDir() + "farfall-XXXXXX";  // never the player's own
  // This also writes the real name into `files`, which the removal below needs.
  Files::Folder(mkdtemp(files.data()) + std::string("/player"));
  std::filesystem::create_directory(Files::Folder());
  const int result = RUN_ALL_TESTS();
  Scene::Clear();  // what the last test left
  std::filesystem::remove_all(files);
  return result;
}
