#pragma once

// What services of this folder ask of windows and of folders that are built on it. Each puts its answer here before the
// program starts; without one nobody is there yet.
namespace Hooks {

// windows
inline bool (*IsPopupOpen)() = [] { return false; };

// combat
inline float (*SearchRadius)() = [] { return 0.f; };  // of the squad, in map units

}  // namespace Hooks
