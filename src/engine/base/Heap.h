#pragma once

#include <cstddef>

// The system hands out memory only when it is first touched, and takes so long for some megabytes that the frame that
// needs them is late. So another thread touches what the game is going to use.
namespace Heap {

// A program that shows the game calls `Reserve` first. Elsewhere the others do nothing.
void Reserve();
// `TouchAhead` readies that much of the heap, counted from where it was when `Reserve` was called.
void TouchAhead(size_t megabytes);
// `StayAhead` runs now and then while the game does. It readies a little more than the game has used up by now.
void StayAhead();

}  // namespace Heap
