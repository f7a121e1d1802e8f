# How everything is compiled: warnings, sanitizers and the compiler cache.

if(CMAKE_CXX_COMPILER_ID STREQUAL GNU AND CMAKE_CXX_COMPILER_VERSION VERSION_LESS 13)
  message(FATAL_ERROR "g++ ${CMAKE_CXX_COMPILER_VERSION} frees temporaries inside a co_await twice, so the game is "
                      "built with clang-19: remove ${CMAKE_BINARY_DIR} and run ./play or ./test, which install it.")
endif()

set(CMAKE_CXX_STANDARD 20)
set(CMAKE_CXX_STANDARD_REQUIRED ON)
set(CMAKE_CXX_EXTENSIONS OFF)
set(CMAKE_EXPORT_COMPILE_COMMANDS ON)
if(NOT CMAKE_BUILD_TYPE)
  set(CMAKE_BUILD_TYPE RelWithDebInfo)
endif()
set(CMAKE_CXX_FLAGS_RELWITHDEBINFO "-O2 -g1")
# Windows add a `Show` with arguments of their own beside the virtual one. And Debian 12's std::stable_sort calls a
# function that the same library marks as deprecated.
add_compile_options(-Wall -Wextra -Wno-missing-field-initializers -Wno-overloaded-virtual -Wno-deprecated-declarations)
if(CMAKE_CXX_COMPILER_ID STREQUAL Clang)
  add_link_options(-fuse-ld=lld)
endif()

option(SANITIZE "Build with the address and undefined-behaviour sanitizers" OFF)
if(SANITIZE)
  set(CMAKE_COMPILE_WARNING_AS_ERROR ON)  # `.ci/run` builds this way, and takes no warnings.
  add_compile_options(-O1 -fsanitize=address,undefined -fno-sanitize-recover=undefined -fno-omit-frame-pointer)
  add_link_options(-fsanitize=address,undefined)
endif()

find_program(CCACHE ccache)
if(CCACHE)
  set(CMAKE_CXX_COMPILER_LAUNCHER ${CMAKE_SOURCE_DIR}/cmake/cached ${CMAKE_SOURCE_DIR})
endif()
