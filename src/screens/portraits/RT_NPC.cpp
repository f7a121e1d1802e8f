/*
 * Shows an NPC or vehicle in a portrait. Load dresses the skeleton and seats it with a default
 * frame, which SetNode can replace, or FillPicture can work out from the pictures the skeleton
 * shows.
 */
#include "screens/portraits/RT_NPC.h"

#include "core/object/SceneObjects.h"
#include "data/npcs/NPCInfo.h"
#include "engine/draw/Extent.h"
#include "engine/draw/Sprite.h"
#include "engine/skeleton/Skeleton.h"

COMPONENT(RT_NPC);

namespace {

constexpr float FilledShare = 0.92f, SmallestFilling = 1.3f;

// The skeleton's own bounds are a generous guess for culling, and would leave a wide margin.
Rect Outline(const Skeleton& figure) {
  const SkeletonData& data = *figure.Data();
  Extent outline;
  for (size_t slot = 0; slot < data.Slots.size(); ++slot) {
    const Sprite* const picture = figure.Slots()[slot].Picture.get();
    // Slots that are empty or hidden must not widen the outline.
    if (!picture || !figure.Shows(static_cast<int>(slot))) continue;
    const Vec2 pivot{picture->Size.x * picture->Pivot.x, picture->Size.y * picture->Pivot.y};
    const Vec2 from = picture->Kept.Min() - pivot, to = picture->Kept.Max() - pivot;
    // A bone may turn its picture, so all four corners are needed to bound it.
    for (const Vec2 corner : {from, to, Vec2(from.x, to.y), Vec2(to.x, from.y)})
      outline.Add(figure.Bone(data.Slots[slot].Bone) * (corner * data.UnitsPerPoint));
  }
  return outline.Box();
}

}  // namespace

void RT_NPC::Load(bool isNPC, const NPCInfo& data, int grade, int) {
  IsNPC = isNPC;
  Data = &data;
  Set(data, grade, false, true);
  Util::SetActive(AnimShadow, false);
  SetNode({0, -0.75f}, 1);
  Stage().Seat(Anim);
}

void RT_NPC::SetNode(Vec3 pos, float scale) {
  Stage().Node->LocalPosition(pos);
  Stage().Node->LocalScale(scale);
}

void RT_NPC::FillPicture() {
  if (!Anim) return;
  // No time passes, but the pose is brought up to date before it is measured.
  Anim->Advance(0);
  const Rect outline = Outline(*Anim);
  // The lower limit keeps a tiny or empty outline from being blown up or dividing by zero.
  const float side = std::max({outline.width, outline.height, SmallestFilling});
  // With a half height of 1 and a side of 1.84 the scale is 1.
  const float scale = FilledShare * 2 * Stage().Cam->HalfHeight / side;
  // The centre is scaled along with the figure, so the shift is too. A centre at 0.8 and a scale
  // of 0.5 need a shift of -0.4.
  SetNode(-outline.Center() * scale, scale);
}

std::string RT_NPC::GetCharID() const { return Data ? Data->NPCID() : ""; }
