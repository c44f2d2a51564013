#pragma once

#include "engine/world/Component.h"

#include <memory>
#include <vector>

class IAssetLoadRequestCue;
class Material;

// Keeps assets loaded as long as its object exists. Add it to an object that was made from
// assets, and pass them to it.
class AssetHolder : public Component {
public:
	void HoldLoadRequestCue(std::shared_ptr<IAssetLoadRequestCue> cue);
	void HoldMaterial(Ref<Material> material); // the object's own material, which is deleted with it
	void HoldAsset(Ref<SceneObject> asset);

	void OnDestroy() override;

private:
	std::vector<std::shared_ptr<IAssetLoadRequestCue>> _cueList;
	std::vector<Ref<Material>> _mtList;
	std::vector<Ref<SceneObject>> _assetList;
};
