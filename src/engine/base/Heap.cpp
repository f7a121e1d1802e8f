#include "engine/base/Heap.h"

#include <cstdlib>

#ifdef __GLIBC__
#include <malloc.h>
#include <sys/mman.h>

#include <algorithm>
#include <cstdint>
#include <thread>

namespace {

constexpr size_t Megabyte = 1 << 20, Page = 4096;
constexpr size_t Room = 384 * Megabyte;

// Reading a table or a save passes through several buffers of a few megabytes. The C library would ask the system for
// each and hand it back at once, and fresh memory costs several times as much as the work that is done in it.
[[maybe_unused]] const bool keepsBuffers =
    mallopt(M_MMAP_THRESHOLD, 32 * Megabyte) && mallopt(M_TRIM_THRESHOLD, Room + 64 * Megabyte);

uintptr_t begin = 0;
size_t touched = 0;

}  // namespace

// The heap grows by the room with the first large piece that is taken from it.
void Heap::Reserve() {
  mallopt(M_TOP_PAD, Room);
  void* volatile const first = std::malloc(Megabyte);
  mallopt(M_TOP_PAD, Megabyte);
  begin = reinterpret_cast<uintptr_t>(first) / Page * Page;
  std::free(first);
}

void Heap::TouchAhead(size_t megabytes) {
  const size_t wanted = std::min(megabytes * Megabyte, Room);
  if (!begin || wanted <= touched) return;
  std::thread([from = begin + touched, to = begin + wanted] {
    constexpr size_t piece = Megabyte / 4;  // While one is touched, nobody else can get memory.
    for (uintptr_t at = from; at < to; at += piece) madvise(reinterpret_cast<void*>(at), piece, MADV_POPULATE_WRITE);
  }).detach();
  touched = wanted;
}
#else
void Heap::Reserve() {}
void Heap::TouchAhead(size_t) {}
#endif
