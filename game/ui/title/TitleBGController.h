#pragma once

#include "engine/base/Owned.h"
#include "engine/picture/Texture.h"
#include "engine/world/Component.h"
#include "game/environment/SeasonController.h"
#include "game/field/PlacementList.h"
#include "game/field/SeasonTextureController.h"
#include "game/masterdata/Id.h"

#include <vector>

class Camera;
class SceneObject;

struct TITLEBGCAMENVSETTINGS;

// Draws the village behind the title into a texture, as the last saved game has it: in its season, with its
// buildings, from one of the views that its chapter offers.
class TitleBGController : public Component {
public:
	TitleBGController();
	~TitleBGController() override;

	// Dresses the village, once. What fails is logged, and the title goes on without it.
	Task<> Initialize();
	bool IsInitializing() const { return _isInitializing; }
	bool IsInitialized() const { return _isInitialized; }

	void SetView(bool active); // true: shows a random view
	void ViewSettings();
	Ref<RenderTexture> Texture() const;
	Ref<Camera> TitleCamera() const { return _camera; }
	float Hour() const { return _initHour; }
	void SetHour(float hour);

	// For developers.
	void DebugCameraChangeImpl(Id<TITLEBGCAMENVSETTINGS> settings);
	Task<> DebugSeasonChangeImple(SeasonController::SeasonId nextSeason);
	Task<> Debug_RefreshPlacementObject() { co_await _objPlacementList.Refresh(); }

	void OnStart() override;
	void OnLateUpdate() override;
	void OnDestroy() override;
	static void Publish(Publisher& background);

private:
	Task<> Dress(SeasonController::SeasonId season);
	void FitTexture();

	Ref<Camera> _camera;
	std::vector<Ref<SceneObject>> _objs; // shown together with the background
	float _initHour = 12;
	float _scale = 0.8f; // size of the texture relative to the screen

	PlacementList _objPlacementList{PlacementList::Form::Title};
	SeasonTextureController _seasonTexCtrl;
	Owned<RenderTexture> _renderTexture;
	int32_t _currentEnvSettings = 0;
	bool _isInitializing = false;
	bool _isInitialized = false;
};
