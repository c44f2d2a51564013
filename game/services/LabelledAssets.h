#pragma once

#include "engine/assets/Assets.h"
#include "engine/base/Notice.h"

#include <map>
#include <stdexcept>
#include <string>
#include <vector>

// All assets of a label, found by their names. They stay loaded.
template <class T>
class LabelledAssets {
public:
	// All at once: one a frame would take seconds. What can't be loaded, and a second one of the same
	// name, is logged and left out.
	Task<> Load(std::string label) {
		const std::vector<std::string> keys = Assets::KeysOf(label);
		std::vector<Task<Ref<T>>> loads;
		for (const std::string& key : keys) loads.push_back(Assets::Load<T>(key));
		for (std::size_t i = 0; i < keys.size(); i++) {
			try {
				Ref<T> asset = co_await loads[i];
				if (!asset) throw std::runtime_error("not of the kind that the label is for");
				if (!_assets.emplace(asset->Name(), asset).second) throw std::runtime_error("its name is taken");
			} catch (const Cancelled&) {
				throw;
			} catch (...) {
				LogCaughtError(keys[i].c_str());
			}
		}
	}

	// None for an unknown name.
	Ref<T> Find(std::string_view name) const {
		const auto found = _assets.find(name);
		return found == _assets.end() ? nullptr : found->second;
	}

private:
	std::map<std::string, Ref<T>, std::less<>> _assets;
};
