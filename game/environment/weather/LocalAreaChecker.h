#pragma once

#include "engine/base/Object.h"
#include "masterdata/FastTravel.h"
#include "masterdata/LocalAreaParam.h"

#include <array>
#include <vector>

class LocalAreaWall;
class SceneObject;

namespace env {

// Follows the player through the volumes of one kind of area, on the field only.
class LocalAreaCheckerImpl {
public:
	static constexpr float COOL_TIME = 2; // seconds after a change in which no other follows

	virtual ~LocalAreaCheckerImpl() = default;

	void Initialize(Ref<SceneObject> owner);
	void Update();
	LOCALAREAPARAM::Defs CurLocalArea() const { return _curLocalArea; }

	void RegisterArea(Ref<LocalAreaWall> wall);
	void UnregisterArea(Ref<LocalAreaWall> wall) { std::erase(_area, wall); }
	void RequestCheckArea() { _isRequested = true; }
	// Changes to the area of the wall that counts, if there is one.
	void ChangeSubAreaProcess();

	virtual void OnFinishedFastTravel(FASTTRAVEL::Defs ftId);
	void Disable();
	void DispDebugInfo() const;

protected:
	explicit LocalAreaCheckerImpl(LOCALAREAPARAM::Defs defaultArea)
		: _curLocalArea(defaultArea), _defaultLocalArea(defaultArea) {}

	virtual void ChangeSubArea(LOCALAREAPARAM::Defs areaId);

private:
	// The highest priority, and among equals the wall that was entered last.
	Ref<LocalAreaWall> GetHighPriority() const;

	Ref<SceneObject> _owner;
	std::vector<Ref<LocalAreaWall>> _area; // the walls that hold the player, in the order of entering
	LOCALAREAPARAM::Defs _curLocalArea;
	LOCALAREAPARAM::Defs _defaultLocalArea;
	bool _isEnable = true;
	bool _isRequested = false;
	float _coolTime = 0;
};

// Shows the name of an area as the player enters it.
class LocalAreaCheckerImplName final : public LocalAreaCheckerImpl {
public:
	LocalAreaCheckerImplName() : LocalAreaCheckerImpl(LOCALAREAPARAM::AreaDefault) {}

	void OnFinishedFastTravel(FASTTRAVEL::Defs ftId) override;

private:
	void ChangeSubArea(LOCALAREAPARAM::Defs areaId) override;
};

// Plays an area's music and its sounds, by day and by night.
class LocalAreaCheckerImplSound final : public LocalAreaCheckerImpl {
public:
	LocalAreaCheckerImplSound() : LocalAreaCheckerImpl(LOCALAREAPARAM::SoundDefault) {}

	void PlayCurrent();
	void OnFinishedFastTravel(FASTTRAVEL::Defs ftId) override;

private:
	void ChangeSubArea(LOCALAREAPARAM::Defs areaId) override;
	static void PlayBGM(LOCALAREAPARAM::Defs areaId);
	static void PlayEnvBGM(LOCALAREAPARAM::Defs areaId);
};

// Knows in which named place and in whose music the player is.
class LocalAreaChecker {
public:
	void Initialize(Ref<SceneObject> owner);
	void Update();
	LOCALAREAPARAM::Defs SoundArea() const { return _soundArea.CurLocalArea(); }

	void RegisterArea(Ref<LocalAreaWall> wall);
	void UnregisterArea(Ref<LocalAreaWall> wall);
	void RequestCheckArea(Ref<LocalAreaWall> wall);
	void OnChangeSubArea();

	// Plays the music and the sounds of the place again, after something else has had its own.
	void ResetToFieldBGM() { _soundArea.PlayCurrent(); }
	void OnBecomeNight() { FollowHour(); }
	void OnBecomeMorning() { FollowHour(); }

	void RequestFastTravel() { Disable(); }
	void OnFinishedFastTravel(FASTTRAVEL::Defs ftId);
	void GoTitle() { Disable(); }
	void OnDisplayInfo() const;

private:
	std::array<LocalAreaCheckerImpl*, 2> Trackers() { return {&_nameArea, &_soundArea}; }
	LocalAreaCheckerImpl* TrackerOf(const LocalAreaWall& wall); // none for a row that is switched off
	void FollowHour();
	void Disable();

	LocalAreaCheckerImplName _nameArea;
	LocalAreaCheckerImplSound _soundArea;
};

} // namespace env
