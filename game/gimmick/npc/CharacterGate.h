#pragma once

#include "engine/world/Component.h"
#include "masterdata/CharacterParam.h"

namespace gimmick {

// The place at which a character appears.
// Stand-in: nobody does.
class CharacterGate : public Component {
public:
	CHARACTERPARAM::Defs CharacterParamId() const { return {}; }
};

} // namespace gimmick
