#pragma once

#include "engine/assets/DataAsset.h"

namespace chara {

// The mind of a kind of character.
// Stand-in: it holds no nodes.
class BehaviorTreeAsset : public DataAsset {};

} // namespace chara
