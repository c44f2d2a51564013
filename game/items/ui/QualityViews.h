#pragma once

#include "game/ui/list/ItemViews.h"

class Image;

// A star for each step of quality.
class ItemBagQualityStarView : public QualityStarViewBase {
public:
	void SetQuality(int quality) override;
	void ResetView() override;
	static void Publish(Publisher& view);

private:
	void Show(int stars);

	std::vector<Ref<SceneObject>> _starImage;
	Ref<MeshTextEx> _qualityText;
	Ref<Image> _base; // none: the image on its own object
};

namespace ui {

// How many of one quality there are, and how many are chosen.
class DeliveryUIQualityUnitNumView : public Component {
public:
	static constexpr int ITEM_MAX = 99;

	void Show(int possesion, int use);
	void Hide();
	static void Publish(Publisher& view);

private:
	Ref<MeshTextEx> _possesionTxt;
	Ref<MeshTextEx> _numberUseTxt;
	Ref<Image> _unselected;
};

}
