/*
 * Checks that changing the shadow parameters, once for a field map and once for another map, takes
 * the resolution and the splits from the matching row of the Android table.
 */
#include "game/core/render/RenderPipelineExSetter.h"

#include "engine/Engine.h"
#include "engine/picture/Light.h"
#include "engine/world/SceneObject.h"
#include "game/masterdata/TableAccessor.h"
#include "masterdata/PlatformParam.h"

#include <gtest/gtest.h>

TEST(RenderPipelineExSetterTest, ShadowsReachFartherOnTheField) {
	Engine engine({.seed = 1});
	SceneObject::Create("tables")->Add<TableAccessor>()->Load(TableAccessor::LoadType::AssetAddress);
	const auto& settings = TableAccessor::PlatformParam()->Item(PLATFORMPARAM::Android).Shadow;
	ShadowQuality before = CurrentShadowQuality();
	// Splits are kept as fractions of the shadow distance: with a distance of 50, a table value of
	// 10 must turn into a split of 0.2.
	CurrentShadowQuality().distance = 50;
	for (bool isFieldMap : {true, false}) {
		RenderPipelineExSetter::ChangeShadowParam(isFieldMap);
		const ShadowQuality& now = CurrentShadowQuality();
		const auto& expected = settings[isFieldMap ? 0 : 1];
		EXPECT_EQ(now.resolution, expected.ShadowResolution);
		EXPECT_FLOAT_EQ(now.splits.x * 50, float(expected.Split1));
		EXPECT_FLOAT_EQ(now.splits.y * 50, float(expected.Split2));
	}
	CurrentShadowQuality() = before;
}
