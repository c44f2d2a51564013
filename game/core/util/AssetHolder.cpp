/*
 * Collects cues, materials and assets, and gives them up together when the component is destroyed:
 * materials are deleted, cues and assets released.
 */
#include "game/core/util/AssetHolder.h"

#include "engine/picture/Material.h"
#include "engine/world/Publish.h"
#include "game/core/util/AssetLoadRequestCue.h"

#include <algorithm>

COMPONENT(AssetHolder)

namespace {

template <class T>
void AddOnce(std::vector<T>& list, T one) {
	// A duplicate would be released or deleted twice in OnDestroy. Cues are compared by pointer,
	// so two cues for the same path are both kept.
	if (std::find(list.begin(), list.end(), one) == list.end()) list.push_back(std::move(one));
}

}

void AssetHolder::HoldLoadRequestCue(std::shared_ptr<IAssetLoadRequestCue> cue) { AddOnce(_cueList, std::move(cue)); }
void AssetHolder::HoldMaterial(Ref<Material> material) { AddOnce(_mtList, material); }
void AssetHolder::HoldAsset(Ref<SceneObject> asset) { AddOnce(_assetList, asset); }

void AssetHolder::OnDestroy() {
	for (const Ref<Material>& material : _mtList) Object::Delete(material.Get());
	for (const auto& cue : _cueList) {
		if (cue) cue->Release();
	}
	for (const Ref<SceneObject>& asset : _assetList) Assets::Release(asset);
}
