/*
 * Copies shadow resolution and splits from the Android entries of the master data into the current
 * shadow quality.
 */
#include "game/core/render/RenderPipelineExSetter.h"

#include "engine/picture/Light.h"
#include "game/masterdata/TableAccessor.h"
#include "masterdata/PlatformParam.h"

void RenderPipelineExSetter::ChangeShadowParam(bool isFieldMap) {
	auto table = TableAccessor::PlatformParam();
	int map = isFieldMap ? 0 : 1;
	ShadowQuality& quality = CurrentShadowQuality();
	quality.resolution = table->Shadow_ShadowResolution(PLATFORMPARAM::Android, map);
	// Splits are stored as fractions of the distance: 10 at a distance of 50 becomes 0.2.
	quality.splits = Vector2(float(table->Shadow_Split1(PLATFORMPARAM::Android, map)),
							 float(table->Shadow_Split2(PLATFORMPARAM::Android, map))) /
					 quality.distance;
}
