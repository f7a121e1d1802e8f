#pragma once

#include <cstddef>

// The system hands out memory only when it is first touched, and takes so long for some megabytes that the frame that
// needs them is late. So another thread touches what the game is going to use.
namespace Heap {

// A program that shows the game calls `Reserve` first. Elsewhere `TouchAhead` does nothing.
void Reserve();
// `TouchAhead` readies that much of the heap, counted from where it was when `Reserve` was called.
void TouchAhead(size_t megabytes);

}  // namespace Heap
