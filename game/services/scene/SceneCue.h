#pragma once

#include "masterdata/Scene.h"

#include <string>
#include <string_view>

namespace scene {

// Names a scene by its row in the table of scenes. Two are equal when their names are.
class SceneCue {
public:
	SceneCue() = default;
	explicit SceneCue(const SCENE& row);
	SceneCue(SCENE::Defs scene);

	const std::string& Value() const { return _name; }
	explicit operator std::string() const { return _name; }
	const std::string& UnderScensFolderPath() const { return _underScenesFolderPath; } // includes the scene's name

	friend bool operator==(const SceneCue& a, const SceneCue& b) { return a._name == b._name; }
	friend bool operator==(const SceneCue& a, std::string_view name) { return a._name == name; }

private:
	std::string _name;
	std::string _underScenesFolderPath;
};

} // namespace scene

template <>
struct std::hash<scene::SceneCue> {
	std::size_t operator()(const scene::SceneCue& cue) const noexcept { return std::hash<std::string>()(cue.Value()); }
};
