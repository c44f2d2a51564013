#pragma once

#include "engine/world/Component.h"
#include "masterdata/PartMap.h"

namespace item {

// A place in the field at which finds grow.
// Stand-in: there are none.
class FieldPopItemColonyEntity : public Component {
public:
	static void CreateAll(PARTMAP::Defs partMapId, Ref<SceneObject> parent) {}
};

} // namespace item
