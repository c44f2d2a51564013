#pragma once

#include "engine/base/Math.h"
#include "engine/world/Component.h"
#include "game/masterdata/Id.h"

#include <string_view>
#include <vector>

class BTweenGroup;
class Canvas;
class CanvasGroup;
class Image;
struct HAPPINESSPARAM;
class MeshTextEx;
class SceneObject;
class UIIngameCultureStar;

// Names the village that the player is in and shows its happiness as a row of stars. It can also present a gain.
// No screen of the game shows it so far.
class UIIngameCultureInfo : public Component {
public:
	using Village = Id<HAPPINESSPARAM>;

	void ChangeArea(uint32_t areaId);
	void Open(Village culture);
	void Close();
	void SetActive(bool active);
	// Shows a village for some seconds, once no event runs.
	Task<> TempOpen(Village culture);

	// To present a gain, remember the village before it and open the panel directly afterwards. A star flies into the
	// panel from the position.
	void SetTempLevelValue(Village culture);
	Task<> OpenDirect(Village culture, Vector2 posScreen);

	// Unless forced, these are only for the village that the player is in.
	void UpdateValue(Village culture, float value, bool isForce) { UpdateValue(culture, value, {}, isForce); }
	void UpdateValue(Village culture, float value, Vector2 startPos, bool isForce);
	void UpdateCultureValue(Village culture, float value);
	void UpdateLevel(Village culture, int32_t level, bool isForce);

	void OnCreate() override;
	static void Publish(Publisher& panel);

private:
	void Draw(Village culture);
	void Draw(Village culture, float value, int32_t level);
	void RaiseStars(float value);
	bool Shows(Village culture) const { return _active && _areaCulture == culture; }
	Task<> Play(std::string_view animation);
	Task<> UpdateValue_Impl(Village culture, float value, Vector2 startPos, bool isForce);
	Task<> Fly(Ref<BTweenGroup> star, Vector2 startPos, std::vector<Ref<BTweenGroup>>& trail);

	Ref<Canvas> _canvas;
	Ref<BTweenGroup> _BTweenGroup;
	Ref<CanvasGroup> _canvasGroup;
	Ref<MeshTextEx> _text;
	Ref<Image> _icon;
	std::vector<Ref<UIIngameCultureStar>> _stars;

	// The flying star and a piece of its trail are copied from these, and under these roots.
	Ref<BTweenGroup> _effStarBTweenGroup;
	Ref<BTweenGroup> _effectBTweenGroup;
	Ref<SceneObject> _effectStarRoot;
	Ref<SceneObject> _effectTrailRoot;
	Vector2 _effMidPos; // control point of the flight's curve
	Vector2 _effEndPos;
	float _effTime = 1;         // duration of the flight in seconds
	float _effStartTime = 0.2f; // seconds between the parts of the trail
	float _trailScaleMin = 0.5f;
	float _trailScaleMax = 1;
	int32_t _beforeDirectMillisecond = 1000;
	int32_t _afterDirectMillisecond = 1000;
	int32_t _pointUpWaitMillisecond = 3000;

	int32_t _tempLevel = 0;
	float _tempValue = 0;
	int32_t _areaCulture = 0; // the area's village; 0: none
	bool _active = false;     // the panel shows the area's village
	bool _lock = false;       // the panel is in use by TempOpen
};
