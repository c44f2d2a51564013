/*
 * Covers how loaded assets are requested, held and let go, and how shader properties remember
 * their values. A request starts loading when it is awaited, and a frame of the engine brings the
 * result. References that turn empty show when an asset or material has really gone.
 */
#include "game/core/render/ShaderPropertyValue.h"
#include "game/core/util/AssetHolder.h"
#include "game/core/util/AssetLoadRequestCue.h"

#include "engine/Engine.h"
#include "engine/world/SceneObject.h"

#include <gtest/gtest.h>

using Request = util::AssetLoadRequestCue<SceneObject>;

namespace {

class AssetLoadingTest : public testing::Test {
protected:
	static std::shared_ptr<Request> RequestFor(const char* key) {
		return std::make_shared<Request>("", key, false, AssetLoadPriority::Default);
	}

	Engine engine{{.seed = 1}};
};

} // namespace

TEST_F(AssetLoadingTest, ARequestLoadsOnceAndGivesItsAssetBack) {
	auto request = RequestFor("Assets/models/Well.prefab");
	// A request that already names an asset refuses another, even before loading begins; the wait
	// below still brings the well.
	EXPECT_FALSE(request->ResetCue("Assets/ui/Nothing.prefab", "", false, AssetLoadPriority::High));
	auto first = request->AwaitRequestFinished();
	// A second waiter doesn't queue up: it gets an empty result at once, while the first still
	// receives the asset.
	EXPECT_FALSE(request->AwaitRequestFinished().Result()); // somebody waits already
	engine.Frame(0.01f);
	Ref<SceneObject> well = first.Result();
	ASSERT_TRUE(well);
	// Once loaded, the same object comes back without another frame.
	EXPECT_EQ(request->AwaitRequestFinished().Result(), well);
	request->Release();
	EXPECT_FALSE(well);
}

TEST_F(AssetLoadingTest, AFailureLeavesTheRequestFree) {
	auto request = RequestFor("Assets/ui/Nothing.prefab");
	// The second round shows that a failure doesn't leave the request marked as busy: it tries
	// again and fails in the same way.
	for (int i = 0; i < 2; i++) {
		auto waiting = request->AwaitRequestFinished();
		engine.Frame(0.01f);
		// The failure travels with the task and is thrown when its result is read, not during the
		// frame.
		EXPECT_THROW(waiting.Result(), std::runtime_error);
	}
	EXPECT_TRUE(request->ResetCue("Assets/models/Well.prefab", "", false, AssetLoadPriority::High));
	auto waiting = request->AwaitRequestFinished();
	engine.Frame(0.01f);
	EXPECT_TRUE(waiting.Result());
	request->Release();
	EXPECT_FALSE(RequestFor("")->AwaitRequestFinished().Result());
}

TEST_F(AssetLoadingTest, WhatAHolderHoldsEndsWithItsObject) {
	auto request = RequestFor("Assets/models/Well.prefab");
	auto waiting = request->AwaitRequestFinished();
	engine.Frame(0.01f);
	Ref<SceneObject> well = waiting.Result();
	Ref<SceneObject> copy = well->Copy();
	Ref<Material> paint = new Material("Lit");
	Ref<AssetHolder> holder = copy->Add<AssetHolder>();
	for (int i = 0; i < 2; i++) {
		// Each is handed over twice, as callers may do; the end of the object must cope with that
		// and still let both go.
		holder->HoldLoadRequestCue(request);
		holder->HoldMaterial(paint);
	}
	copy->DestroyNow();
	EXPECT_FALSE(well);
	EXPECT_FALSE(paint);
}

TEST_F(AssetLoadingTest, ShaderValuesAreWrittenThroughAndRemembered) {
	ShaderGlobalFloatProperty fog("_testFog");
	fog.Set(2);
	GlobalProperties().SetFloat("_testFog", 3);
	// The cached value is the last one written through this property, while Get reads the global
	// one that was changed behind its back.
	EXPECT_EQ(fog.CachedValue(), 2);
	EXPECT_EQ(fog.Get(), 3);

	ShaderVectorProperty wind("_testWind");
	wind.Set({1, 2, 3});
	EXPECT_EQ(wind.Get(), Vector3()); // there is no material to keep it
	Ref<Material> calm = new Material("Lit"), windy = new Material("Lit");
	windy->SetVector("_testWind", {4, 5, 6, 7});
	// Calm has no such value, so it is answered with false. Windy has one, and its first three
	// parts replace the cached {1, 2, 3}; the 7 is dropped.
	EXPECT_FALSE(wind.SetMaterial(calm));
	EXPECT_TRUE(wind.SetMaterial(windy));
	EXPECT_EQ(wind.CachedValue(), Vector3(4, 5, 6));
	EXPECT_EQ(ShaderColorProperty("_testTint").Get(), Color::Clear);
	Object::Delete(calm.Get());
	Object::Delete(windy.Get());
}
