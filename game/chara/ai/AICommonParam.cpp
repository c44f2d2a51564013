/*
 * Ties the names used in content to the tuning members, each optional, so that one left out keeps
 * the default from its declaration.
 */
#include "game/chara/ai/AICommonParam.h"

#include "engine/world/Publish.h"

namespace chara {

COMPONENT(AICommonParam)

void AICommonParam::Publish(Publisher& fields) {
	// Content refers to the quoted names, so changing one cuts off the content that uses it.
	fields.Optional("radius", &AICommonParam::Radius);
	fields.Optional("time", &AICommonParam::Time);
	fields.Optional("variant", &AICommonParam::Variant);
	fields.Optional("cautionRange", &AICommonParam::CautionRange);
	fields.Optional("escapeRange", &AICommonParam::EscapeRange);
	fields.Optional("useSight", &AICommonParam::UseSight);
	fields.Optional("escapeSpeed", &AICommonParam::EscapeSpeed);
	fields.Optional("escapeTurnSpeed", &AICommonParam::EscapeTurnSpeed);
	fields.Optional("vanishTime", &AICommonParam::VanishTime);
	fields.Optional("affection", &AICommonParam::Affection);
	fields.Optional("attentionTime", &AICommonParam::AttentionTime);
}

} // namespace chara
