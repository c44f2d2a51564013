#pragma once

#include "engine/base/Math.h"
#include "game/chara/ai/NodeBase.h"

namespace bt {

// Runs away for as long as its tree lets it: straight on, always away from the player, or away from where
// the player stood at its start.
class EscapeNode : public ActionNode {
public:
	enum class DirType { Forward, OppositePlayer, OppositePlayerFix };

	// Metres and degrees a second; below 0, the character's own.
	void SetMoveSpeed(float speed) { _speed = speed; }
	void SetTurnSpeed(float turnSpeed) { _turnSpeed = turnSpeed; }

	static void Publish(Publisher& fields);

protected:
	void OnStart() override { _oppositePlayerFixDir = AwayFromPlayer(); }
	Status OnUpdate() override;
	void Flee();

private:
	Vector3 AwayFromPlayer() const;

	bool _isRunning = false;
	float _speed = -1, _turnSpeed = -1;
	DirType _dirType = DirType::Forward;
	Vector3 _oppositePlayerFixDir;
};

// Runs away while it fades out, and succeeds when it is gone.
class FadeVanishNode final : public EscapeNode {
public:
	void SetVanishTime(float seconds) { _vanishTime = seconds; }

	static void Publish(Publisher& fields);

private:
	void OnStart() override;
	Status OnUpdate() override;

	float _vanishTime = 1;
	bool _hasVanished = false;
};

}
