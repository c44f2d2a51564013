#pragma once

#include "engine/world/Component.h"

#include <memory>
#include <vector>

class IAssetLoadRequestCue;
class Material;

// Lets assets live as long as the object that was made from them: add it to the object,
// and hand it what was loaded or made.
class AssetHolder : public Component {
public:
	void HoldLoadRequestCue(std::shared_ptr<IAssetLoadRequestCue> cue);
	void HoldMaterial(Ref<Material> material); // one of its own, which ends with it
	void HoldAsset(Ref<SceneObject> asset);

	void OnDestroy() override;

private:
	std::vector<std::shared_ptr<IAssetLoadRequestCue>> _cueList;
	std::vector<Ref<Material>> _mtList;
	std::vector<Ref<SceneObject>> _assetList;
};
