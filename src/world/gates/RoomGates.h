#pragma once

#include "world/gates/Gate.h"

// The gates of rooms. They differ only in their type and in the pictures that they take from the room's style. Each is
// a pooled template named after its class.

// The way out, in the lower wall.
class GateExit : public Gate {
 public:
  Ref<SpriteRenderer> ExitImg;
  FIELDS_AFTER(Gate, ExitImg)

  eMapGateType Type() const override { return eMapGateType::Exit; }
  void SetInsideData(const MapInsideInfo& data) override;
};

class GateStairsUp : public Gate {
 public:
  Ref<SpriteRenderer> StairsUpImg;
  FIELDS_AFTER(Gate, StairsUpImg)

  eMapGateType Type() const override { return eMapGateType::StairsUp; }
  void SetInsideData(const MapInsideInfo& data) override;
};

class GateStairsDown : public Gate {
 public:
  Ref<SpriteRenderer> StairsDownImg;
  FIELDS_AFTER(Gate, StairsDownImg)

  eMapGateType Type() const override { return eMapGateType::StairsDown; }
  void SetInsideData(const MapInsideInfo& data) override;
};

// The way out, in the upper wall.
class GateExit_T : public Gate {
 public:
  Ref<SpriteRenderer> ExitImg;
  FIELDS_AFTER(Gate, ExitImg)

  eMapGateType Type() const override { return eMapGateType::Exit_T; }
  void SetInsideData(const MapInsideInfo& data) override;
};

// The way out, in the right wall.
class GateExit_R : public Gate {
 public:
  Ref<SpriteRenderer> Ground, SideT, SideB;
  FIELDS_AFTER(Gate, Ground, SideT, SideB)

  eMapGateType Type() const override { return eMapGateType::Exit_R; }
  void SetInsideData(const MapInsideInfo& data) override;
};

// The remaining four lead to the next room, through the upper, lower, left and right wall.
class GateInside_T : public Gate {
 public:
  Ref<SpriteRenderer> GroundImg, FrameLImg, FrameRImg;
  FIELDS_AFTER(Gate, GroundImg, FrameLImg, FrameRImg)

  eMapGateType Type() const override { return eMapGateType::Inside_T; }
  void SetInsideData(const MapInsideInfo& data) override;
};

class GateInside_B : public Gate {
 public:
  Ref<SpriteRenderer> GroundImg;
  FIELDS_AFTER(Gate, GroundImg)

  eMapGateType Type() const override { return eMapGateType::Inside_B; }
  void SetInsideData(const MapInsideInfo& data) override;
};

class GateInside_L : public Gate {
 public:
  Ref<SpriteRenderer> Ground, SideT, SideB;
  FIELDS_AFTER(Gate, Ground, SideT, SideB)

  eMapGateType Type() const override { return eMapGateType::Inside_L; }
  void SetInsideData(const MapInsideInfo& data) override;
};

class GateInside_R : public GateInside_L {
 public:
  eMapGateType Type() const override { return eMapGateType::Inside_R; }
};
