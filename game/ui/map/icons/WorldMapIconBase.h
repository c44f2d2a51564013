#pragma once

#include "game/core/util/ValueAnimation.h"
#include "game/services/input/InputTouchTarget.h"
#include "game/ui/map/MapScaleLevel.h"
#include "game/ui/map/icons/WorldMapIconData.h"

#include <string>

class CanvasGroup;
class MeshTextEx;
class WorldMapFacilityIcon;

enum class SubmitOperationType { None, Pin, FastTravel };

// Something that the map shows at a place. It is drawn and takes touches while it is unlocked, the zoom is one
// of its type's, and its own kind has nothing against it; on the small map it has to be near the player, too.
//
// A scaled position is one on the map at its present zoom.
class WorldMapIconBase : public InputTouchTarget {
public:
	// On the small map, in its units: where priority icons are held, and beyond which the others go.
	static constexpr float PRIORITY_VIEW_RADIUS = 120;
	static constexpr float VIEW_CUT_RADIUS = 150;

	using InputTouchTarget::Init;
	virtual void Init(std::shared_ptr<WorldMapIconData> data, float currentScale);
	const WorldMapIconData& Data() const { return *_data; }
	WorldMapIconData& Data() { return *_data; }
	int32_t ID() const { return _data->ID; }
	virtual std::string GetBreif() const; // the name in the player's language

	// Visibility.
	bool IsActive() const { return _isWanted && FlagActive() && ShowsAt(_currentScaleLevel) && CanShow(); }
	void SetActive(bool active);
	bool FlagActive() const { return _data->ActiveFlag; }
	virtual void SetFlagActive(bool active);
	virtual bool CheckActiveFlag() const { return AreFlagsSet(); }
	virtual bool AutoRefreshDisActive() const { return false; } // a change of flags may also lock it again
	void RefreshLook();

	// Position.
	virtual Vector2 ScaledPosition() const { return _data->Position * _currentScale; }
	virtual bool IsDrawnAt(Vector2 scaledPosition) const { return false; }   // the map's picture of what it stands for
	virtual void SetPosition(Vector2 absPos) { _data->SetPosition(absPos); } // map position at scale 1
	virtual void SetNextScaleRatio(float scaleRatio);
	virtual void SetIconImageScale(float scale) {}
	virtual void OnChangeScaleLevel(MapScaleLevel level);
	// An icon that comes or goes fades, and grows with the map, whose scale goes from one rate to the other.
	Task<> OnChangeScaleLevel(MapScaleLevel level, float time, util::anim::Easing easing, float from, float to);

	// The small map and the large one.
	virtual void OnMiniMapSettings(bool isMiniMap);
	virtual void OnMiniMapAction(Vector2 playerPosition);

	// Interaction.
	virtual bool IsInteractive() const { return false; }
	virtual SubmitOperationType GetSubmitActionType() const { return SubmitOperationType::None; }
	virtual void OnTarget(bool targeted) {}
	virtual bool OnSubmit(bool isSubmit) { return false; }
	bool CanPinned() const { return _canPinned; }
	virtual bool IsPinned() const { return false; }

	// Changes by the game.
	virtual void SetTodo(bool active) {}
	virtual void SetQuest(bool isQuestTarget) {}
	virtual bool IsQuest() const { return false; }
	virtual void SetFollowIcon(WorldMapFacilityIcon&) {} // Somebody enters a building, and leaves it.
	virtual void SetUnFollowIcon() {}
	virtual void OnLoadFinished() {}
	virtual void OnChangeLanguage() {}

	void OnRelease(InputTouch& touch, bool isMostFrontLayer) override;

protected:
	virtual bool CanShow() const { return true; }
	virtual bool IsShown() const { return IsActive(); } // Some are also drawn while they can't be chosen.
	bool ShowsAt(MapScaleLevel level) const { return (int32_t(level) & ~_showScaleLevel) == 0; }
	// A group asks for all of its flags, or for at least so many.
	bool AreFlagsSet() const;
	bool AreFlagsSet(int32_t GFlagNum) const;
	void ApplyIconType(ICONTYPE::Defs iconType);
	void OnAbsPositionUpdate();

	float CurrentScale() const { return _currentScale; }
	MapScaleLevel CurrentScaleLevel() const { return _currentScaleLevel; }
	bool IsMinimapMode() const { return _isMinimapMode; }

private:
	std::shared_ptr<WorldMapIconData> _data;
	Ref<CanvasGroup> _canvasGroup;
	float _currentScale = 1;
	MapScaleLevel _currentScaleLevel = MapScaleLevel::Notshow;
	int32_t _showScaleLevel = 0; // bits of the MapScaleLevels at which it is shown
	bool _isPriorityDisplaty = false;
	bool _canPinned = false;
	bool _isWanted = true;
	bool _isMinimapMode = false;
	bool _isFading = false;
};

// An icon that can be chosen. While it is the target it is a little larger, and its name stands above it.
class WorldMapInteractiveIcon : public WorldMapIconBase {
public:
	using WorldMapIconBase::Init;
	void Init(std::shared_ptr<WorldMapIconData> data, float currentScale) override;
	bool IsInteractive() const override { return true; }
	void OnTarget(bool targeted) override;
	void SetIconImageScale(float scale) override;

	static void Publish(Publisher& icon);

protected:
	void SetSprite(int32_t sprite);

private:
	Ref<SceneObject> _look; // parent of everything visible
	Ref<class Image> _iconImage;
	float _imageScale = 1;
	bool _targeted = false;
};

// A pin can be stuck into such an icon. Only its template does so, not the player.
class WorldmapCanPinnedIcon : public WorldMapInteractiveIcon {
public:
	using WorldMapIconBase::Init;
	void Init(std::shared_ptr<WorldMapIconData> data, float currentScale) override;
	bool IsPinned() const override { return _isPinned; }
	SubmitOperationType GetSubmitActionType() const override { return SubmitOperationType::Pin; }
	bool OnSubmit(bool) override { return CanPinned(); }

	static void Publish(Publisher& icon);

private:
	bool _isPinned = false;
};

// A mark that is there once, and lent to one icon at a time.
class WorldMapCommonPart : public Component {
public:
	void SetParent(SceneObject& newParent, int32_t id);
	void InitParent(int32_t id); // takes it back, if that icon still has it

private:
	Ref<SceneObject> _home;
	int32_t _currentUID = 0; // the icon that has it
};

// The one label of the map, which names the icon that was last made the target.
class WorldMapIconNameText : public Component {
public:
	void SetTextAndParentFromIcon(WorldMapIconBase& icon);
	void SetUnView(const WorldMapIconBase& icon); // unless another icon has taken the label since
	void FollowIcon();

	static void Publish(Publisher& label);

private:
	Ref<MeshTextEx> _brief_1;
	Ref<WorldMapIconBase> _icon;
};

// Says which button does something at an icon. The strip of prompts does so for Dellby's map.
class WorldMapOperateGuide : public Component {
public:
	void Init();
	void SetTextAndParentFromIcon(const std::string& msg, const SceneObject& parent);
	void SetUnView();

	static void Publish(Publisher& guide);

private:
	Ref<class Image> _iconImage;
	Ref<MeshTextEx> _brief_1;
};
