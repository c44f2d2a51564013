#pragma once

#include "engine/world/Component.h"
#include "game/masterdata/Id.h"

struct AUTOTALKPARAM;
struct CHARACTERPARAM;
class BTweenGroup;
class Canvas;
class MeshTextEx;
class RectTransform;

namespace ui {

// A few words over a villager's head. It opens when the player comes near, and keeps its size on the screen.
class AutoTalkBalloon : public Component {
public:
	enum class State { Initialize, Closed, Opening, Opened, Closing };

	// With row 0, the balloon stays closed.
	void Initialize(Ref<SceneObject> attachObj, Id<AUTOTALKPARAM> tableIdx, Id<CHARACTERPARAM> characterParam);
	void ChangeParamIdx(Id<AUTOTALKPARAM> idx);
	void Open();
	void Close();
	State CurrentState() const { return _state; }

	int32_t GetAutoTalkMessage();
	void SetTextMessage(int32_t msgId);
	float GetDistanceSq() const; // between player and talker; 0 without a player

	// Its manager calls this late in each frame.
	void Follow(const SceneObject& camera);

	void OnUpdate() override;
	void OnDestroy() override;
	static void Publish(Publisher& fields);

private:
	static constexpr float _baseScale = 0.001f; // scale per metre of distance to the camera

	const AUTOTALKPARAM& Row() const;
	void ChangeState(State state);
	void UpdatePosition(const SceneObject& camera);
	void PullTowards(const SceneObject& camera);
	bool IsUnderRequestMark() const;

	Ref<Canvas> _canvas;
	Ref<RectTransform> _balloonBG;
	Ref<MeshTextEx> _text;
	Ref<BTweenGroup> _BTweenGroup;
	Ref<SceneObject> _attachObj;
	Id<AUTOTALKPARAM> _tableIdx = 0;
	Id<CHARACTERPARAM> _characterParam = 0;
	int32_t _msgId = 0;
	float _distOffset = 0; // metres by which the line in use is drawn nearer to the camera
	float _posOffsetY = 0;
	State _state = State::Initialize;
};

} // namespace ui
