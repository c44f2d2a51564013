#pragma once

#include "engine/world/Component.h"

#include <cstdint>
#include <vector>

class BTweenGroup;
class Image;
class MeshTextEx;
struct ITEMPARAM;

// Small parts of panels that tell more about an item.

// How good it is: 0 to 3 stars.
class QualityStarViewBase : public Component {
public:
	virtual void SetQuality(int quality) {}
	virtual void ResetView() {}
};

// One star and a number. It hides for ordinary quality.
class ItemUIQualityStarView : public QualityStarViewBase {
public:
	void SetQuality(int quality) override;
	void ResetView() override;
	static void Publish(Publisher& view);

private:
	Ref<SceneObject> _starImage;
	Ref<MeshTextEx> _qualityText;
};

// How many days a seed takes to grow. It hides for everything else.
class ItemUIDaysView : public Component {
public:
	void SetItemID(uint32_t itemid);
	void Reset();
	static void Publish(Publisher& view);

private:
	Ref<MeshTextEx> _daysText;
};

// The areas where an item is found: a picture for each, lit for those.
class ItemUIAreaSeasonView : public Component {
public:
	void Init();
	void Show(uint32_t itemId);
	void Reset();
	static void Publish(Publisher& view);

private:
	std::vector<Ref<BTweenGroup>> _itemAreaBtween;
	std::vector<Ref<Image>> _itemAreaImage;
};

// The seasons of an item.
class ItemSeasonView : public Component {
public:
	void ViewSeasons(const ITEMPARAM& itemParam);
	void ResetView();
	static void Publish(Publisher& view);

private:
	std::vector<Ref<SceneObject>> _seasonList; // spring to winter
};
