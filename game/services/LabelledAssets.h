#pragma once

#include "engine/assets/Assets.h"
#include "engine/base/Notice.h"
#include "engine/base/OrderedMap.h"

#include <stdexcept>

// All assets of a label, found by their names. They stay loaded.
template <class T>
class LabelledAssets {
public:
	// One a frame. What can't be loaded, and a second one of the same name, is logged and left out.
	Task<> Load(std::string label) {
		for (const std::string& key : Assets::KeysOf(label)) {
			try {
				Ref<T> asset = co_await Assets::Load<T>(key);
				if (!asset) throw std::runtime_error("not of the kind that the label is for");
				_assets.Add(asset->Name(), asset);
			} catch (const Cancelled&) {
				throw;
			} catch (...) {
				LogCaughtError(key.c_str());
			}
		}
	}

	// None for an unknown name.
	Ref<T> Find(std::string_view name) const {
		const Ref<T>* asset = _assets.Find(std::string(name));
		return asset ? *asset : nullptr;
	}

private:
	OrderedMap<std::string, Ref<T>> _assets;
};
