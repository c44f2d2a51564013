#pragma once

#include "engine/Engine.h"
#include "engine/assets/Template.h"

#include <gtest/gtest.h>

#include <memory>

// An empty world in which objects are made from a line of content, and time passes in quarter seconds.
class TweenFixture : public testing::Test {
protected:
	Ref<SceneObject> Make(std::string_view content) {
		const std::unique_ptr<Template> file(Template::Parse(content, "test.lua"));
		return file->Roots()[0]->Copy();
	}
	void Frames(int count, float seconds = 0.25f) {
		for (int i = 0; i < count; i++) engine.Frame(seconds);
	}

	Engine engine{{.seed = 1}};
};
