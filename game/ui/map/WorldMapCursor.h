#pragma once

#include "engine/base/Math.h"
#include "engine/world/Component.h"

class BTweenGroup;
class Image;
class WorldMapIconBase;

// The gamepad's cursor on the map. It picks the nearest icon, has the map snap to it once the stick rests, and tells
// the strip of prompts what the buttons do there.
class WorldMapCursor : public Component {
public:
	void SetActive(bool active); // shows the cursor and lets it select icons
	void SetPosition(Vector2 fromCenter);
	void Unfix() { _fixed = false; } // The stick has moved: the map may snap again.

	Ref<WorldMapIconBase> TargetIcon() const { return _mostNearlyIcon; }
	void CheckMostNearlyIcon(Vector2 mapPosition); // Each frame, with the scaled position under it
	void SetOperateGuide() const;

	static void Publish(Publisher& cursor);

private:
	void Highlight(Ref<WorldMapIconBase> icon);
	float Range() const;

	Ref<Image> _cursorImage;
	Ref<BTweenGroup> _BTweenGroup;
	float _rangeZoomIn = 50, _rangeNormal = 50, _rangeZoomOut = 50; // distance within which it selects an icon

	Ref<WorldMapIconBase> _mostNearlyIcon;
	bool _fixed = false;
};
