#pragma once

#include <cstddef>
#include <functional>

// `InParallel` calls `work` with 0 to count - 1, on all cores, and returns when everything is done. Whoever calls it
// while it is at work for somebody else does his own work alone.
void InParallel(size_t count, const std::function<void(size_t)>& work);
