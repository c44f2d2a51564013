#pragma once

#include "engine/Engine.h"
#include "game/core/state/GameInfo.h"
#include "tests/TestFolder.h"

#include <filesystem>

#include <gtest/gtest.h>

// A world in which a game is being played and can be saved: all managers that saving knows, and the
// tables. Files lie in a folder of the test's own.
class SavedWorld : public testing::Test {
protected:
	SavedWorld();
	~SavedWorld() override;

	template <class T>
	static Ref<T> Make(std::string_view name) {
		return SceneObject::Create(name)->Add<T>();
	}
	// The whole content of a file of the test's folder.
	Bytes FileOf(const std::string& name) const;

	std::string folder = TestFolder() + "saved";
	Engine engine{{.dataFolder = folder + "/files", .seed = 1}};
	Ref<GameInfo> game;
};
