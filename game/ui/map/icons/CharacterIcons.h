#pragma once

// The icons of people and animals.

#include "game/ui/map/icons/WorldMapIconBase.h"
#include "masterdata/MapIconNpc.h"

class UIPortrait;
class WorldMapFacilityIcon;
class WorldMapVillageIcon;

// An arrow that points where the player faces.
class WorldMapPlayerIcon : public WorldMapInteractiveIcon {
public:
	void SetPlayerRotate(Quaternion rotation);
	std::string GetBreif() const override;

	static void Publish(Publisher& icon);

private:
	Ref<SceneObject> _iconImageRect;
};

// A villager's face, or their outline until the player has met them. It stands where they do, or at the building
// that they are in, and doesn't show before the game has told one of these.
class WorldMapNpcIcon : public WorldmapCanPinnedIcon {
public:
	using WorldMapIconBase::Init;
	void Init(std::shared_ptr<WorldMapIconData> data, float currentScale) override;
	std::string GetBreif() const override;
	bool CheckActiveFlag() const override;
	bool AutoRefreshDisActive() const override { return true; }
	Vector2 ScaledPosition() const override;
	void SetIconImageScale(float scale) override;

	void SetPosition(Vector2 position) override;
	void SetFollowIcon(WorldMapFacilityIcon& facility) override;
	void SetUnFollowIcon() override;
	bool CheckFacilityIDMathch(int32_t id) const; // They are in that building.
	void ForgetPlace();
	void SetVillageIcon(Ref<WorldMapVillageIcon> village); // where they belong, or none
	bool CheckFlagForGoddess() const;                      // One of the other places where they may belong is open.

	void OnTarget(bool targeted) override;
	void SetTodo(bool active) override;
	void SetQuest(bool isQuestTarget) override;
	bool IsQuest() const override { return _isQuest; }
	void OnLoadFinished() override;
	void RefreshFace();

	static void Publish(Publisher& icon);

protected:
	bool CanShow() const override { return _isLocated || _followIcon; }
	virtual int32_t NoteId() const; // the villager's page in the notebook
	virtual void ShowFace(UIPortrait& portrait) const;
	bool IsMet() const;
	const MAPICONNPC& Row() const;

private:
	void OnNewStateChange(int32_t noteID);

	Ref<UIPortrait> _portrait;
	Ref<SceneObject> _questIcon;
	Ref<WorldMapFacilityIcon> _followIcon;
	Ref<WorldMapVillageIcon> _village_followIcon;
	float _width = 0, _imageScale = 1;
	int _todoCount = 0; // number of requests for this villager
	bool _isQuest = false;
	bool _isLocated = false;
	bool _isOutForContest = false;
};

// The player's child, whose face is made of the skin, hair and eyes that it has at its age.
class WorldMapNpcChildIcon : public WorldMapNpcIcon {
public:
	std::string GetBreif() const override;
	bool CheckActiveFlag() const override { return WorldMapNpcIcon::CheckActiveFlag() && IsMet(); }
	void OnLoadFinished() override;

private:
	int32_t NoteId() const override;
	void ShowFace(UIPortrait& portrait) const override;
};

// Somebody who has no page in the notebook is on the map only while a request leads to them.
class WorldMapMobNpcIcon : public WorldMapIconBase {
public:
	void SetTodo(bool active) override;
	void SetQuest(bool isQuestTarget) override;
	bool IsQuest() const override { return _isQuest; }
	void SetFollowIcon(WorldMapFacilityIcon& facility) override;
	void SetUnFollowIcon() override;
	Vector2 ScaledPosition() const override;

	static void Publish(Publisher& icon);

private:
	bool CanShow() const override { return _todoCount > 0 || _isQuest; }
	void ReconstructIconType();

	Ref<SceneObject> _questIcon;
	Ref<WorldMapFacilityIcon> _facility; // They stand right on it, and nobody makes room for them.
	int _todoCount = 0;
	bool _isQuest = false;
};
