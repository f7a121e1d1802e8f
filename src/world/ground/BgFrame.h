#pragma once

#include <map>
#include <string_view>
#include <vector>

#include "data/enums/Maps.h"
#include "engine/scene/Component.h"

class BgFrameObj;
class Obstacle;
class SpriteRenderer;
struct MapData;
struct MapFrameInfo;

// The border around a field: four corners, a row of pieces along each edge, and behind each row an invisible wall that
// is open only at a bridge.
class BgFrame : public Component {
 public:
  // The wall along one edge.
  struct FrameColData {
    eMapFrameType Type;
    int SpriteIndex;  // This sprite of a bridge piece marks the opening.
    Vec3 StartPos;
    float Min, Max;  // Where the wall begins and ends along its edge, in the world.
    bool IsVertical;
    float Offset;  // How far its middle lies beside the edge.
  };

  Ref<SpriteRenderer> TL, TR, BL, BR;
  Ref<Object> Top, Bottom, Left, Right;
  FIELDS(TL, TR, BL, BR, Top, Bottom, Left, Right)
  std::vector<Ref<BgFrameObj>> Objs;
  std::vector<Ref<Obstacle>> Cols;  // The walls.
  std::map<eMapFrameType, std::vector<const MapFrameInfo*>> DataDic;

  void Load(const MapData& data);
  std::vector<Obstacle*> GetCols() const;  // Those of the pieces come before the walls.
  void Clear();
  void Remove();

 private:
  void PlaceEdges(Vec2 half);
  void LoadCorners(const MapFrameInfo& row);
  static void SetConner(SpriteRenderer& sprite, std::string_view scName, std::string_view spriteName);
  void AddPiece(int index, const MapFrameInfo& row, Vec2 half);
  void UpdateFrameCols();
  void AddWalls(const FrameColData& edge);
  void AddWall(const FrameColData& edge, float from, float to);
};
