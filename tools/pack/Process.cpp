/*
 * Starts other programs without a shell and gathers their output through a pipe, and looks for
 * programs in the folders of `PATH`.
 */
#include "tools/pack/Process.h"

#include <fcntl.h>
#include <spawn.h>
#include <sys/wait.h>
#include <unistd.h>

#include <cstdlib>

#include "engine/base/Text.h"

extern char** environ;

namespace Pack {

std::optional<std::string> Run(const std::vector<std::string>& command) {
  int ends[2];
  // Closed in programs that other threads start meanwhile, or the end of the output would never come.
  if (pipe2(ends, O_CLOEXEC) != 0) return {};
  posix_spawn_file_actions_t files;
  posix_spawn_file_actions_init(&files);
  // The copy made for the child's standard output doesn't inherit the close-on-exec flag, so it
  // stays open in the new program.
  posix_spawn_file_actions_adddup2(&files, ends[1], STDOUT_FILENO);
  std::vector<char*> arguments;
  for (const std::string& word : command) arguments.push_back(const_cast<char*>(word.c_str()));
  arguments.push_back(nullptr);
  pid_t child = 0;
  const bool started = posix_spawnp(&child, arguments[0], &files, nullptr, arguments.data(), environ) == 0;
  posix_spawn_file_actions_destroy(&files);
  // Our own writing end must be closed before reading, or `read` would never see the end.
  close(ends[1]);

  std::string output;
  char part[1 << 16];
  // The pipe is emptied before waiting, because a child with much to print would block on a full
  // pipe and never exit.
  for (ssize_t count; (count = read(ends[0], part, sizeof part)) > 0;) output.append(part, count);
  close(ends[0]);
  int status = 1;
  // A status other than zero covers both a failing exit code and death by a signal.
  if (!started || waitpid(child, &status, 0) != child || status != 0) return {};
  return output;
}

bool Installed(const std::string& program) {
  const char* const folders = std::getenv("PATH");
  for (const std::string_view folder : Split(folders ? folders : "", ':'))
    if (access((std::string(folder) + "/" + program).c_str(), X_OK) == 0) return true;
  return false;
}

}  // namespace Pack
