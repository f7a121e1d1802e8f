/*
 * Checks file access, saved preferences, resource lookup and the folder lock against real files on
 * disk. Preferences hold changes in memory until Flush, which writes a .new file and renames it
 * over the old one; Forget drops the memory, so that the next Get shows what the disk holds. The
 * tests go behind Preferences with Files and std::filesystem, to look at those files or to get in
 * their way.
 */
#include <gtest/gtest.h>

#include <algorithm>
#include <filesystem>

#include "engine/device/Files.h"
#include "engine/device/Preferences.h"
#include "tests/Content.h"
#include "tests/Logged.h"

namespace {

TEST(Files, StayInTheirFolder) {
  EXPECT_TRUE(Files::Write("a/b.txt", "one"));
  EXPECT_TRUE(Files::Write("a/a", ""));
  EXPECT_EQ(Files::Read("a/b.txt"), "one");
  EXPECT_EQ(Files::List("a"), (std::vector<std::string>{"a", "b.txt"}));
  // The length is given for the last name because a plain literal would end at the null byte and
  // leave just "a".
  const std::string_view outside[] = {"../a", "a/../../b", "/etc/passwd", "", "a//b", "a/", ".", {"a\0b", 3}};
  for (const std::string_view name : outside) {
    EXPECT_FALSE(Files::Write(name, "x")) << name;
    EXPECT_FALSE(Files::Read(name)) << name;
    EXPECT_FALSE(Files::Remove(name)) << name;
    // The source exists here, so a refusal can only be due to the target.
    EXPECT_FALSE(Files::Move("a/b.txt", name)) << name;
  }
  EXPECT_FALSE(Files::Write("a/b.txt/c", "x"));
  EXPECT_FALSE(Files::Read("a"));
  EXPECT_TRUE(Files::Remove("a/b.txt"));
  // Removing what is already gone succeeds too: the result says that the file is absent, not that
  // it was there.
  EXPECT_TRUE(Files::Remove("a/b.txt"));
  EXPECT_FALSE(Files::Read("a/b.txt"));
}

TEST(Preferences, LastFromTheNextFlush) {
  // A null byte and a line break at the front and 300000 characters after them show that the text
  // is kept byte for byte.
  const std::string text = std::string("\0\n", 2) + std::string(300000, 'x');
  EXPECT_EQ(Preferences::Get("Key"), std::nullopt);
  Preferences::Set("Key", text);
  EXPECT_EQ(Preferences::Get("Key"), text);
  Preferences::Forget();
  EXPECT_EQ(Preferences::Get("Key"), std::nullopt);

  Preferences::Set("Key", text);
  EXPECT_TRUE(Preferences::Flush());
  EXPECT_EQ(Preferences::Get("Key"), text);
  Preferences::Remove("Key");
  EXPECT_EQ(Preferences::Get("Key"), std::nullopt);
  // A removal waits for Flush like any change, so forgetting it brings the text back from disk.
  Preferences::Forget();
  EXPECT_EQ(Preferences::Get("Key"), text);
}

TEST(Preferences, SetATextAsideButOverNoOther) {
  EXPECT_FALSE(Preferences::Has("Broken"));
  Files::Write("preferences/Broken", "x");
  EXPECT_TRUE(Preferences::Has("Broken"));
  EXPECT_TRUE(Preferences::SetAside("Broken", "Broken-1"));
  EXPECT_FALSE(Preferences::Has("Broken"));
  Files::Write("preferences/Broken", "y");
  // The target name is taken by now, so both texts must stay as they are.
  EXPECT_FALSE(Preferences::SetAside("Broken", "Broken-1"));
  EXPECT_EQ(Preferences::Get("Broken-1"), "x");
  EXPECT_EQ(Preferences::Get("Broken"), "y");
}

TEST(Preferences, KeepTheOldTextWhenTheDiskRefuses) {
  Preferences::Set("Full", "old");
  EXPECT_TRUE(Preferences::Flush());
  // A folder in the place of the temporary file makes writing fail for every user, which missing
  // permissions would not do for root.
  std::filesystem::create_directory(Files::Folder() + "/preferences/Full.new");
  Preferences::Set("Full", "new");
  EXPECT_FALSE(Preferences::Flush());
  EXPECT_NE(Logged().find("Is a directory"), std::string::npos) << "the reason decides what gives way";
  // After a failed flush the new text stays in memory and the old one on disk, so a later flush
  // can still finish the job.
  EXPECT_EQ(Preferences::Get("Full"), "new");
  EXPECT_EQ(Files::Read("preferences/Full"), "old");
  std::filesystem::remove(Files::Folder() + "/preferences/Full.new");
  EXPECT_TRUE(Preferences::Flush());
  EXPECT_EQ(Files::Read("preferences/Full"), "new");
}

TEST(PreferencesDeathTest, SurviveAnEndAtAnyMoment) {
  using enum Files::WriteStep;
  // Static, so that the hook can read it without a capture.
  static Files::WriteStep last;
  for (const auto& [step, left] : {std::pair{BeforeWrite, "old"}, {BeforeRename, "old"}, {AfterRename, "new"}}) {
    Preferences::Set("Save", "old");
    ASSERT_TRUE(Preferences::Flush());
    last = step;
    // The block runs in a child process, and std::_Exit skips all cleanup, much like a sudden
    // kill. Only the files carry over, so the parent sees "old" up to the rename and "new" after
    // it.
    EXPECT_EXIT(
        {
          Files::onWriteStep = [](Files::WriteStep now) {
            if (now == last) std::_Exit(7);
          };
          Preferences::Set("Save", "new");
          Preferences::Flush();
        },
        testing::ExitedWithCode(7), "");
    EXPECT_EQ(Preferences::Get("Save"), left);
    // A leftover temporary file must not show up as a preference, even when the end came just
    // before the rename.
    EXPECT_EQ(std::ranges::count(Files::List("preferences"), "Save.new"), 0);
    Preferences::Set("Save", "next");
    EXPECT_TRUE(Preferences::Flush());
    EXPECT_EQ(Preferences::Get("Save"), "next");
  }
}

TEST(Files, OnlyNoSuchFileIsAbsent) {
  namespace fs = std::filesystem;
  const fs::path folder = Files::Folder();
  fs::create_symlink("nowhere", folder / "link");
  fs::create_symlink("loop", folder / "loop");
  // A dangling link, and a path that leads through one or through a loop, count as existing, so
  // they are not mistaken for a file that was never written.
  for (const char* const name : {"link", "link/below", "loop/below"}) EXPECT_TRUE(Files::Exists(name)) << name;
  for (const char* const name : {"none", "none/below"}) EXPECT_FALSE(Files::Exists(name)) << name;

  Files::Write("huge", "");
  // The file is 4 GiB long but normally takes hardly any disk space, as nothing is written into
  // it.
  fs::resize_file(folder / "huge", uintmax_t{1} << 32);
  EXPECT_FALSE(Files::Read("huge"));
}

// Somebody else may have put the links there, to have the player's own files overwritten or handed out.
TEST(Files, LinksCountInThePlayersFolderOnly) {
  namespace fs = std::filesystem;
  const fs::path players = Files::Folder(), shared = players / "shared";
  fs::create_directory(shared);
  Files::Write("own", "precious");
  for (const char* const name : {"link", "link.new"}) fs::create_symlink(players / "own", shared / name);
  fs::create_symlink(players / "made", shared / "lock");
  fs::create_symlink("own", players / "link-to-own");

  EXPECT_EQ(Files::Read("link-to-own"), "precious");
  EXPECT_FALSE(Files::Read("link", shared.native()));
  // Outside the player's folder the write replaces the link and does not follow it, and the same
  // goes for link.new, the temporary name. That is why "own" keeps its text.
  EXPECT_TRUE(Files::Write("link", "new", shared.native()));
  EXPECT_EQ(Files::Read("link", shared.native()), "new");
  EXPECT_EQ(Files::Read("own"), "precious");
  // Had the lock file's link been followed, "made" would now exist.
  EXPECT_FALSE(Files::Lock(shared.native(), Files::Lock::IfTaken::GiveUp).IsTakenByAnother() || Files::Exists("made"));
  EXPECT_TRUE(Files::Write("link-to-own", "newer"));
  EXPECT_EQ(Files::Read("own"), "newer");
}

// A save says which map is read.
TEST(Resources, StayInTheirFolder) {
  const Content content;
  content.Write("MapData/Zone.txt", "map");
  Files::Write("outside.txt", "no map");
  EXPECT_EQ(Resources::Text("MapData/Zone"), "map");
  // This path leads back to the file just read, so it is the ".." that is refused, not a missing
  // file.
  EXPECT_FALSE(Resources::Text("MapData/../MapData/Zone"));
  EXPECT_FALSE(Resources::Text(Files::Folder() + "/outside"));
}

TEST(Files, ALockKeepsOthersOutWhileItLives) {
  // The lock is a temporary, so a probe that gets it lets go again at once.
  const auto isTaken = [] { return Files::Lock(Files::Folder(), Files::Lock::IfTaken::GiveUp).IsTakenByAnother(); };
  {
    const Files::Lock first(Files::Folder(), Files::Lock::IfTaken::Wait);
    EXPECT_TRUE(isTaken());
  }
  EXPECT_FALSE(isTaken());
}

}  // namespace
