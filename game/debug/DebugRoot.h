#pragma once

#include "engine/base/Notice.h"
#include "game/core/SingletonBehaviour.h"
#include "game/debug/DebugInfoDisplay.h"

class InputFieldDialog;

// The developers' switches, and the text that lies over the game for them. Whoever has
// something to show asks the switches first. Nothing here is saved.
class DebugRoot : public SingletonBehaviour<DebugRoot> {
public:
	struct DisplayInfo {
		bool _isDispInfo = true;
		bool _isDispCameraInfo = true;
		bool _isDispCropInfo = false;
		bool _isDispNpcInfo = false;
		bool _isDispAnimalInfo = false;
		bool _isDispWeatherInfo = false;
		bool _isDispChildInfo = true;
		bool _isDispLoadingScreenLock = true;
		bool _isDispSoundLocalArea = false;
		bool _isDispSceneLoadInfo = false;
		bool _isDispAccountInfo = false;
		bool _isDispSystemInfo = false;
		bool _isDispDeliveryNum = false;
		bool _isDispTournamentInfo = false;
		bool _isEnableDayFinish = true; // the day may end early in the morning
		bool _isDoneDayFinish = false;  // the day may end at once
		bool _isPlural = false;
		bool _isDispFixedWeatherInfo = false;
		bool _testFlag2 = false;
		int _testValue = 0;
		int _guideType = 0;
	};
	DisplayInfo DispInfo;

	bool IsDispInfo() const { return DispInfo._isDispInfo; }
	void SetIsDispInfo(bool value) { DispInfo._isDispInfo = value; }
	bool IsDispCameraInfo() const { return DispInfo._isDispCameraInfo; }
	void SetIsDispCameraInfo(bool value) { DispInfo._isDispCameraInfo = value; }
	bool IsDispCropInfo() const { return DispInfo._isDispCropInfo; }
	void SetIsDispCropInfo(bool value) { DispInfo._isDispCropInfo = value; }
	bool IsDispNpcInfo() const { return DispInfo._isDispNpcInfo; }
	void SetIsDispNpcInfo(bool value) { DispInfo._isDispNpcInfo = value; }
	bool IsDispAnimalInfo() const { return DispInfo._isDispAnimalInfo; }
	void SetIsDispAnimalInfo(bool value) { DispInfo._isDispAnimalInfo = value; }
	bool IsDispWeatherInfo() const { return DispInfo._isDispWeatherInfo; }
	void SetIsDispWeatherInfo(bool value) { DispInfo._isDispWeatherInfo = value; }
	bool IsDispChildInfo() const { return DispInfo._isDispChildInfo; }
	void SetIsDispChildInfo(bool value) { DispInfo._isDispChildInfo = value; }
	bool IsDispLoadingScreenLock() const { return DispInfo._isDispLoadingScreenLock; }
	void SetIsDispLoadingScreenLock(bool value) { DispInfo._isDispLoadingScreenLock = value; }
	bool IsDispSoundLocalArea() const { return DispInfo._isDispSoundLocalArea; }
	void SetIsDispSoundLocalArea(bool value) { DispInfo._isDispSoundLocalArea = value; }
	bool IsDispSceneLoadInfo() const { return DispInfo._isDispSceneLoadInfo; }
	void SetIsDispSceneLoadInfo(bool value) { DispInfo._isDispSceneLoadInfo = value; }
	bool IsDispAccountInfo() const { return DispInfo._isDispAccountInfo; }
	void SetIsDispAccountInfo(bool value) { DispInfo._isDispAccountInfo = value; }
	bool IsDispSystemInfo() const { return DispInfo._isDispSystemInfo; }
	void SetIsDispSystemInfo(bool value) { DispInfo._isDispSystemInfo = value; }
	bool IsDispDeliveryNum() const { return DispInfo._isDispDeliveryNum; }
	void SetIsDispDeliveryNum(bool value) { DispInfo._isDispDeliveryNum = value; }
	bool IsDispTournamentInfo() const { return DispInfo._isDispTournamentInfo; }
	void SetIsDispTournamentInfo(bool value) { DispInfo._isDispTournamentInfo = value; }
	bool IsEnableDayFinish() const { return DispInfo._isEnableDayFinish; }
	void SetIsEnableDayFinish(bool value) { DispInfo._isEnableDayFinish = value; }
	bool IsDoneDayFinish() const { return DispInfo._isDoneDayFinish; }
	void SetIsDoneDayFinish(bool value) { DispInfo._isDoneDayFinish = value; }
	bool IsPlural() const { return DispInfo._isPlural; }
	void SetIsPlural(bool value) { DispInfo._isPlural = value; }
	bool IsDispFixedWeatherInfo() const { return DispInfo._isDispFixedWeatherInfo; }
	void SetIsDispFixedWeatherInfo(bool value) { DispInfo._isDispFixedWeatherInfo = value; }
	bool TestFlag2() const { return DispInfo._testFlag2; }
	void SetTestFlag2(bool value) { DispInfo._testFlag2 = value; }
	int TestValue() const { return DispInfo._testValue; }
	void SetTestValue(int value) { DispInfo._testValue = value; }
	int GuideType() const { return DispInfo._guideType; }
	void SetGuideType(int value) { DispInfo._guideType = value; }

	Ref<InputFieldDialog> DebugInputField; // the one that is open

	::DebugInfoDisplay& DebugInfoDisplay() { return _debugInfoDisplay; }

	// The average of the frames since the start; not a number when there was none.
	void StartMeasureFps();
	float StopMeasureFps();
	bool IsMeasureFps() const { return _isMeasureFps; }

	Notice<> OnChangeGuideType;
	void OnDebugChangeGuideType() { OnChangeGuideType(); }

	void ExternalUpdate(float dt) override;
	void SetUpdatePriority() override;
	void SetUpdateType() override;

private:
	::DebugInfoDisplay _debugInfoDisplay;
	float _fpsStack = 0;
	int _stackFpsCount = 0;
	bool _isMeasureFps = false;
};
