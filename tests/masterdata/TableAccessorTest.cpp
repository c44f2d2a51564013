#include "game/masterdata/TableAccessor.h"

#include "engine/Engine.h"
#include "engine/world/SceneObject.h"
#include "masterdata/ItemParam.h"
#include "masterdata/PlatformParam.h"

#include <gtest/gtest.h>

namespace {

class TableAccessorTest : public testing::Test {
protected:
	Engine engine{{.seed = 1}};
};

TEST_F(TableAccessorTest, LoadsEveryTable) {
	Ref<SceneObject> object = SceneObject::Create("TableAccessor");
	Ref<TableAccessor> tables = object->Add<TableAccessor>();
	tables->Load(TableAccessor::LoadType::AssetAddress);
	EXPECT_EQ(TableAccessor::ItemParam()->GetSize(), 1788u);
}

} // namespace
