#pragma once

#include "game/field/PartMapFieldEntityBase.h"
#include "game/items/ItemIds.h"

#include <array>
#include <vector>

class MeshRenderer;

// One of the stall's three places, which shows up to three copies of an item's model.
class HonestyBoxBucket : public Component {
public:
	static const STAGEOBJECTMODEL& ModelOf(Id<ITEMPARAM> item); // a seed bag for one that has none

	void SetItem(item::ItemId itemId, int32_t viewCount);
	void ReleaseOne();
	void Release(); // A model that is still loading won't be shown.
	int32_t ShownCount() const { return int32_t(_models.size()); }

	void OnDestroy() override { Release(); }
	static void Publish(Publisher& bucket);

private:
	Task<> LoadModel(const STAGEOBJECTMODEL& model);
	void AddCopy(const STAGEOBJECTMODEL& model);
	void Arrange();

	Ref<SceneObject> _pos1_1; // where one copy lies, two copies, and three
	std::array<Ref<SceneObject>, 2> _pos2_1;
	std::array<Ref<SceneObject>, 3> _pos3_1;
	float _room = 0.3f; // metres; larger models are scaled down
	Ref<SceneObject> _original;
	std::vector<Ref<SceneObject>> _models;
	int32_t _viewCount = 0;
	uint32_t _clearings = 0; // tells a load that it comes too late
};

// The stall in the field, driven by the HonestyBoxInfo. Goods that are sold vanish only while it is out of view.
class HonestyBoxEntity : public PartMapFieldEntityBase {
public:
	void SetItemImpl(); // shows the goods, if they have been chosen
	void ReleaseView(int32_t index);
	void ResetView();

	void OnStart() override;
	void ExternalUpdate(float dt) override;
	static void Publish(Publisher& stall);

private:
	void OnUnVisibleImpl();

	std::array<Ref<HonestyBoxBucket>, 3> _backet;
	Ref<MeshRenderer> _visibleTarget;
	bool _visible = false;
	std::vector<int32_t> _removeIdxCount; // buckets that lose a copy once nobody looks
};
