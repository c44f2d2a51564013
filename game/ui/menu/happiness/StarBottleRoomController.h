#pragma once

#include "engine/base/Math.h"
#include "engine/world/Component.h"

#include <vector>

class Animator;
class Camera;
class Light;
class MeshRenderer;
class ParticleSystem;
class RenderTexture;

namespace ui {

// The room that shows the village's happiness: in front the bottle that is being filled, with the star that pours
// a day's gain into it, and behind it a corked bottle for each level that is done. It does nothing by itself;
// the happiness page drives it. Levels go from 0 to 8, the one after the last included.
class StarBottleRoomController : public Component {
public:
	static constexpr const char* PARAM_NAME_FILLRATE = "_fillRate";
	static constexpr const char* EMISSION_ANIMATION_TRIEGGER = "emission";
	// The gain, in percent of the level's limit, at which the star is largest.
	static constexpr float StarScaleRate = 20;

	// The pace of the animations. Times are seconds.
	struct Pace {
		float PercentPerSecond = 0.1f;      // the share of the limit that is poured in a second
		float MinAnimationTime = 1;         // minimum duration of pouring, in seconds
		float StartDustStopTime = 2;        // before the pouring ends, the stream dries up
		float StartFullDustStopTime = 0.2f; // seconds after which the last bottle stops overflowing
		float StartFillTableDelay = 0.5f;   // from the running over to the pond on the desk
		float PreDelayOverFlow = 0.5f;      // before the pond is full, it drips off the desk
		float DelayAfterFadeIn = 0.2f;
		float StarFillDelay = 0.1f;
		float DelayAfterFilled = 1;
		float DelayAfterFilled_Cleared = 1; // seconds at the last level
		float DelayAfterMaxFilled = 1;
		float DelayAfterAll = 0.2f;
		float DelayAfterColk = 1.2f;
		float DelayAfterWhiteFade = 0.2f;
		static void Publish(Publisher& fields);
	};
	const Pace& Times() const { return _pace; }

	void Init();
	void Setup(Ref<RenderTexture> texture); // sets up the room for the village's present level
	void SetTarget(Ref<RenderTexture> texture);
	void UnSetup();

	// The bottles and the camera.
	float Rate() const;
	void SetRate(float value); // how full the front bottle is, from 0 to 1
	void SetBackGroundBottles(int level);
	void SetFrontBottoleSizeLevel(int level);
	void SetColkActive(bool active);
	void SetUpCameraMenu(int level);
	void SetUpCameraResult(int level);

	// The star and its stream. InitParticles readies all effects, and makes the star from small (0) to large (1).
	void InitParticles(float starScaleRate);
	void SetStarScaleRate(float rate); // how much of the star is poured out
	void PlayStar();
	void PlayStarDust(); // restarts the animation
	void StopStarDust();
	void SetActiveAnimParticles(bool active);
	void SetActiveDusts(bool active);

	// Animations of the bottle.
	void PlayBottleZero(); // on a day without gain
	void PlayBottleEmission(bool isStep);
	void PlayBottleMax();
	void PlayBottleMaxEffect(bool isPlay); // the glow of a full bottle
	void PlayBottleColkOn();
	void PlayStardustFull(bool isPlay);

	// The last bottle runs over, into a pond on the desk and off its edge.
	void PlayStardustFull2(bool isPlay);
	void PlayStarDustPond(bool isPlay); // false: stops without a change
	void SkipOverFlowDust(float rate);  // the pond jumps to that part of its size
	void SetFillPondSpeedRate(float rate);
	float FillTableAnimationTime() const;
	void PlayStarDustOverFLow(bool isPlay);

	static void Publish(Publisher& room);

private:
	Ref<Camera> _camera;
	std::vector<Vector3> _onResultCameraPos; // by level
	std::vector<Vector3> _onMenuCameraPos;
	float _baseScreenRatio = 16.0f / 9;
	float _baseFoV = 0;

	std::vector<Ref<SceneObject>> _bottles; // in the background, by the level that filled them
	Ref<SceneObject> _frontBottle;
	std::vector<float> _starScaleList; // scales of the stars in the front bottle, by level
	Ref<Animator> _animator;
	Ref<MeshRenderer> _liquidRenderer; // all of its materials take the fill rate
	Ref<SceneObject> _colk;
	Ref<Light> _frontBottleLight;
	float _frontBottleLightIntencity = 0.03f; // light intensity of a full bottle

	Ref<ParticleSystem> _star, _stardust;
	float _starEffectSizeMin = 0.5f, _starEffectSizeMax = 1.5f;
	float _starScale = 1;
	Ref<ParticleSystem> _starStep, _starStep_max, _starFull_efffect, _starFull_comp, _bottle_zero;
	Ref<ParticleSystem> _stardust_full, _stardust_full2, _stardust_overflow;
	Ref<Animator> _stardust_pond;
	float _flow_animation_speed = 1;
	Pace _pace;
};

} // namespace ui
