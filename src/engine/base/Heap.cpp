#include "engine/base/Heap.h"

#include <cstdlib>

#ifdef __GLIBC__
#include <malloc.h>
#include <sys/mman.h>
#include <unistd.h>

#include <algorithm>
#include <cstdint>
#include <thread>

namespace {

constexpr size_t Megabyte = 1 << 20, Page = 4096;
constexpr size_t Room = 384 * Megabyte;
constexpr size_t Ahead = 12 * Megabyte;  // A sheet of pictures takes almost half of it.

// Reading a table or a save passes through several buffers of a few megabytes. The C library would ask the system for
// each and hand it back at once, and fresh memory costs several times as much as the work that is done in it. The heap
// never shrinks, since memory that is being readied must not go.
[[maybe_unused]] const bool keepsBuffers = mallopt(M_MMAP_THRESHOLD, 32 * Megabyte) && mallopt(M_TRIM_THRESHOLD, -1);

uintptr_t begin = 0;
size_t touched = 0;

// In a virtual machine, the system below this one notices a page only when a program reads or writes there. That takes
// as long again, so each page is read too. Whoever uses it meanwhile isn't disturbed.
__attribute__((no_sanitize("address", "thread"))) void Touch(uintptr_t from, uintptr_t to) {
  constexpr size_t piece = Megabyte / 4;  // While one is touched, nobody else can get memory.
  for (uintptr_t at = from; at < to; at += piece) {
    const uintptr_t end = std::min(at + piece, to);
    if (madvise(reinterpret_cast<void*>(at), end - at, MADV_POPULATE_WRITE) != 0) return;
    for (uintptr_t page = at; page < end; page += Page) *reinterpret_cast<const volatile char*>(page);
  }
}

void TouchUpTo(size_t wanted) {
  if (wanted <= touched) return;
  std::thread(Touch, begin + touched, begin + wanted).detach();
  touched = wanted;
}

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
  if (begin) TouchUpTo(std::min(megabytes * Megabyte, Room));
}

// The next large piece is taken from above all that is in use, so one that is handed back at once tells how much that
// is. The heap grows when somebody asks for more than it has.
void Heap::StayAhead() {
  if (!begin) return;
  void* volatile const next = std::malloc(Ahead);
  const size_t used = reinterpret_cast<uintptr_t>(next) - begin;
  std::free(next);
  const size_t size = reinterpret_cast<uintptr_t>(sbrk(0)) - begin;
  if (used + Ahead / 2 > touched) TouchUpTo(std::min(used + Ahead, size) / Page * Page);
}
#else
void Heap::Reserve() {}
void Heap::TouchAhead(size_t) {}
void Heap::StayAhead() {}
#endif
