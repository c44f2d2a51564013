#pragma once

#include "game/masterdata/Id.h"

struct FARMACTIONSEQUENCE;
struct FARMQUALITYPROBABILITY;
namespace keys::FarmActionParam {
enum Defs : int32_t;
}

// Rules that fields and barns share.
namespace farm::FarmUtil {

// The highest level of manual work that the player has unlocked.
keys::FarmActionParam::Defs GetFarmActionLv(Id<FARMACTIONSEQUENCE> action);

// Draws the stars of a product, 0 to 3, from the four rows of odds that begin at `probabilityId`.
int32_t LotProductQualityIndex(Id<FARMQUALITYPROBABILITY> probabilityId, int32_t capitalPoint, int32_t maxPoint);

} // namespace farm::FarmUtil
