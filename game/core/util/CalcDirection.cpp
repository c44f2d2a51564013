/*
 * Logs six directions of the host object on every update: forward, right and up, then back, left
 * and down as their negatives.
 */
#include "game/core/util/CalcDirection.h"

#include "engine/base/Log.h"
#include "engine/world/Publish.h"
#include "engine/world/SceneObject.h"

COMPONENT(CalcDirection)

void CalcDirection::OnUpdate() {
	auto text = [](Vector3 v) { return Format("({:.2f}, {:.2f}, {:.2f})", v.x, v.y, v.z); };
	const SceneObject& object = Host();
	Log::Info("正面:{}, 右:{}, 上:{}, 後ろ{}, 左{}, 下{}", text(object.Forward()), text(object.Right()),
			  text(object.Up()), text(-object.Forward()), text(-object.Right()), text(-object.Up()));
}
