#pragma once

// The layers by which cameras and queries pick objects, those in which the world is drawn, and which triggers meet.
// Templates and tables name them, so whatever reads these, the game or a tool, calls this first.
namespace GameLayers {
void Init();
}
