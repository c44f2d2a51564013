/*
 * Stores which object a notice belongs to, with its offset and name, and publishes the attacher's
 * offset.
 */
#include "game/ui/hud/QuestNortice.h"

#include "engine/world/Publish.h"
#include "engine/world/SceneObject.h"
#include "game/masterdata/TableAccessor.h"

void QuestNortice::Initialize(Ref<SceneObject> trans, CHARACTERPARAM::Defs charaParam, std::string name) {
	// The offset is purely vertical, with the height taken from the character's row in the table.
	Initialize(trans, Vector3(0, TableAccessor::CharacterParam()->balloon_offset_y(charaParam), 0), std::move(name));
}

void QuestNortice::Initialize(Ref<SceneObject> trans, Vector3 offset, std::string name) {
	// Both hooks have empty bodies, so a repeated call merely replaces the three fields.
	OnDisable();
	_target = trans;
	_offset = offset;
	_name = std::move(name);
	OnEnable();
}

// Stand-in: it hears of no request yet.
void QuestNortice::OnEnable() {}
void QuestNortice::OnDisable() {}

COMPONENT(QuestNorticeAttacher)
void QuestNorticeAttacher::Publish(Publisher& attacher) { attacher.Optional("offset", &QuestNorticeAttacher::_offset); }
