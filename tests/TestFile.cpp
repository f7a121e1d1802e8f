/*
 * Puts the tests' folder, fixed when the program is built, before the path.
 */
#include "tests/TestFile.h"

std::string TestFile(std::string_view path) { return std::string(TESTS_FOLDER "/").append(path); }
