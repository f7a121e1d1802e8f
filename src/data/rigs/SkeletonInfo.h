#pragma once

#include "data/Accessor.h"

// Each row says how a skeleton is put on a character, monster or other figure: which bones aim, carry guns and can be
// hit.
struct SkeletonInfo : Row {
  struct GunColumns : Row {
    COLUMN(Text, Bone, "BoneGun#");  // The name is empty if the figure has no such gun.
    COLUMN(Vec3, Pos, "BoneGunPos#");
    COLUMN(Vec3, Axis, "BoneGunAxis#");
  };

  KEY(Text, SkeletonID);
  COLUMNS(ListTo<"CharSlotInfo.SlotID">, SlotIDArray);
  COLUMNS(To<"figure">, Asset);
  COLUMNS(To<"atlas">, SCName);
  COLUMNS(float, Radius, Height, HeightAim);
  COLUMNS(Vec3, Offset, Pos, Root);
  COLUMNS(float, Scale);
  COLUMNS(Vec3, Rot);
  COLUMNS(Text, BoneAim, BoneAim2);
  COLUMNS(Vec3, BoneAim2Pos);
  COLUMNS(Text, BoneHead);
  COLUMNS(Vec3, BoneHeadPos);
  COLUMNS(Vec2, BoneHeadSize);
  COLUMNS(Text, BoneBodyT);
  COLUMNS(Vec3, BoneBodyTPos);
  COLUMNS(Vec2, BoneBodyTSize);
  COLUMNS(Text, BoneBodyB);
  COLUMNS(Vec3, BoneBodyBPos);
  COLUMNS(Vec2, BoneBodyBSize);
  COLUMNS(bool, UseGun);
  NUMBERED(1, 4, GunColumns, BoneGun);
  COLUMNS(Text, BoneShield);
};

class SkeletonInfoTable final : public DataParser<SkeletonInfo> {};
class SKELETON_INFO : public Accessor<SkeletonInfoTable> {};
