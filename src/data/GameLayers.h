#pragma once

// `GameLayers` sets up the layers by which cameras and queries pick objects, the layers in which the world is drawn,
// and which triggers meet. Templates and tables name layers, so the game and every tool call `Init` before reading
// them.
namespace GameLayers {
void Init();
}
