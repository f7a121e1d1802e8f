// Reading a table or a save passes through several buffers of a few megabytes. The C library would ask the system for
// each and hand it back at once, and fresh memory costs several times as much as the work that is done in it.
#include <cstdlib>

#ifdef __GLIBC__
#include <malloc.h>

namespace {

constexpr int Megabyte = 1 << 20;

[[maybe_unused]] const bool keepsBuffers =
    mallopt(M_MMAP_THRESHOLD, 32 * Megabyte) && mallopt(M_TRIM_THRESHOLD, 64 * Megabyte);

}  // namespace
#endif
