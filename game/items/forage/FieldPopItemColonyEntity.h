#pragma once

#include "engine/base/Math.h"
#include "engine/world/Component.h"
#include "game/masterdata/Id.h"

#include <memory>

struct PARTMAP;

namespace item {

class FieldPopItemColony;

// Shows the finds of one colony in the scene, each as a FieldItemEntity below its object.
class FieldPopItemColonyEntity : public Component {
public:
	// One for each colony of a part map that has been loaded.
	static void CreateAll(Id<PARTMAP> partMapId, Ref<SceneObject> parent);

	void Initialize(std::shared_ptr<FieldPopItemColony> colony);
	void OnDestroy() override;
	static void Publish(Publisher& fields);

private:
	void PopItem(int32_t index, Vector3 position);
	void Picked(int32_t index);
	void DestroyItemObj();

	Ref<SceneObject> _itemTemplate;
	std::shared_ptr<FieldPopItemColony> _colonyData;
};

} // namespace item
