#pragma once

#include "engine/base/Math.h"
#include "engine/world/Component.h"
#include "engine/world/SceneObject.h"
#include "game/masterdata/Id.h"
#include "masterdata/CharacterParam.h"
#include "masterdata/QuestType.h"

#include <string>

struct QUESTPARAM;
struct QUESTTODOPARAM;
namespace keys::QuestParam {
enum Defs : int32_t;
}

// Lets a request point at somebody or something: while a followed request names this object, a balloon floats over it.
// Its holder tells it when it is enabled and disabled.
class QuestNortice : public Object {
public:
	// Requests name the object by a part of this name. A character's balloon floats at its own height.
	void Initialize(Ref<SceneObject> trans, CHARACTERPARAM::Defs charaParam, std::string name);
	void Initialize(Ref<SceneObject> trans, Vector3 offset, std::string name);
	void OnEnable();
	void OnDisable();

	void OnChangedToDoQuest(keys::QuestParam::Defs todoId, QUESTTYPE::Defs type);

private:
	bool IsNamedBy(Id<QUESTTODOPARAM> line) const;
	void Aim(Id<QUESTPARAM> request, int line) const;

	Ref<SceneObject> _target;
	Vector3 _offset;
	std::string _name;
	bool _isEventSet = false;
};

// The same for an object of a scene.
class QuestNorticeAttacher : public Component {
public:
	void OnStart() override { _questNortice.Initialize(&Host(), _offset, Host().Name()); }
	void OnEnable() override { _questNortice.OnEnable(); }
	void OnDisable() override { _questNortice.OnDisable(); }
	static void Publish(Publisher& attacher);

private:
	QuestNortice _questNortice;
	Vector3 _offset;
};
