/*
 * Checks reading, writing and listing of text files in the documents folder, and the question
 * whether the device is connected. The file test works on the real folder, so it removes what it
 * wrote before it ends.
 */
#include <gtest/gtest.h>

#include "core/util/Documents.h"
#include "core/util/Machine.h"
#include "engine/device/Files.h"
#include "tests/Logged.h"

namespace {

TEST(Documents, AreWrittenReadAndListed) {
  // Empty parts are skipped, but a slash that a part brings along is kept beside the added one.
  EXPECT_EQ(Util::PathCombine({"a", "", "b/", "c"}), "a/b//c");
  EXPECT_EQ(Util::LoadText("log.txt"), "");
  Util::WriteTxtFile("log.txt", "one");
  Util::WriteTxtFile("log.txt", "two", true, true);
  const std::string text = Util::LoadText("log.txt");
  // Only both ends are compared; what the appending call puts between them is left open.
  EXPECT_TRUE(text.starts_with("one") && text.ends_with("\ntwo")) << text;
  EXPECT_NE(Logged().find("[WriteTxtFile] " + Util::pathForDocumentsFile("log.txt")), std::string::npos);
  Util::WriteStringToFile("blog.txt", "x");
  EXPECT_EQ(Util::LoadText("blog.txt"), "x\n");
  Util::WriteStringToFile("blog.log", "x");

  const std::string folder = Files::Folder();
  // The filter matches any part of a name, so "log" finds "blog" too. Names come back without
  // their ending.
  EXPECT_EQ(Util::GetFileNames(folder, "log", "txt"), (std::vector<std::string>{"blog", "log"}));
  EXPECT_EQ(Util::GetFileNames(folder, "", "log"), (std::vector<std::string>{"blog"}));
  // A missing folder gives no list at all, which differs from an empty one.
  EXPECT_EQ(Util::GetFileNames(folder + "/none", "", "txt"), std::nullopt);
  for (const char* name : {"log.txt", "blog.txt", "blog.log"}) Util::RemoveFile(name);
  EXPECT_EQ(Util::LoadText("log.txt"), "");

  Util::WriteTxtFile("../out.txt", "x");
  EXPECT_EQ(Logged().find("/../out.txt"), std::string::npos);
}

TEST(Machine, KnowsHowItIsConnected) {
  using enum Device::Network;
  const struct {
    Device::Network Reach;
    bool Any, Wifi;
  } cases[] = {{None, false, false}, {Carrier, true, false}, {Local, true, true}};
  for (const auto& c : cases) {
    Device::Reach(c.Reach);
    EXPECT_EQ(Util::IsNetworkAble(false), c.Any);
    EXPECT_EQ(Util::IsNetworkAble(true), c.Wifi);
  }
  // Takes back the forced answer, which would otherwise stay for later tests.
  Device::Reach(std::nullopt);
}

}  // namespace
