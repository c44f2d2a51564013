#pragma once

#include "engine/base/Notice.h"
#include "game/core/debug/DebugInfoDisplay.h"
#include "game/core/debug/IDebugRoot.h"
#include "game/core/update/SingletonBehaviour.h"
#include "game/debug/DebugTextTest.h"
#include "game/debug/MemoryMonitor.h"

class DebugCameraControl;
class DebugGameParam;
class DebugMenuRoot;
class DebugRootLogControl;
class DebugSceneManager;
class InputFieldDialog;

// The developers' menu and free camera, their switches, and the text that lies over the game for them. Whoever has
// something to show asks the switches first. Nothing here is saved.
//
// The text is for those who ask for it (--info): until somebody sets IsDispInfo, its panes are hidden.
class DebugRoot : public SingletonBehaviour<DebugRoot>, public IDebugRoot {
public:
	using SingletonBehaviour::Instance; // IDebugRoot has one too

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
		bool _isDoneDayFinish = false;  // the day can be ended at once
		bool _isPlural = false;
		bool _isDispFixedWeatherInfo = false;
		bool _testFlag2 = false;
		int _testValue = 0;
		int _guideType = 0;
	};
	DisplayInfo DispInfo;

	// A run becomes a developer's through --debug or a test game, and stays so. Only then does the menu open: with F1,
	// with both sticks pressed, or with four fingers.
	bool IsDeveloper() const { return _isDeveloper; }
	void SetDeveloper() { _isDeveloper = true; }
	void ShowErrors(); // From now on, errors appear on the screen. Opening the menu asks for that too.

	void ToggleDebugMenu(); // Parks a flying camera instead of closing the menu.
	void CloseDebugMenu() override;
	void SetEzActive(bool active);

	bool IsActiveDebugCamera() const override;
	void SetActivateDebugCamera(bool active) override;

	bool IsDispInfo() const override { return DispInfo._isDispInfo; }
	void SetIsDispInfo(bool value) override; // also shows or hides the panes
	bool IsDispCameraInfo() const override { return DispInfo._isDispCameraInfo; }
	void SetIsDispCameraInfo(bool value) override { DispInfo._isDispCameraInfo = value; }
	bool IsDispCropInfo() const override { return DispInfo._isDispCropInfo; }
	void SetIsDispCropInfo(bool value) override { DispInfo._isDispCropInfo = value; }
	bool IsDispNpcInfo() const override { return DispInfo._isDispNpcInfo; }
	void SetIsDispNpcInfo(bool value) override { DispInfo._isDispNpcInfo = value; }
	bool IsDispAnimalInfo() const override { return DispInfo._isDispAnimalInfo; }
	void SetIsDispAnimalInfo(bool value) override { DispInfo._isDispAnimalInfo = value; }
	bool IsDispWeatherInfo() const override { return DispInfo._isDispWeatherInfo; }
	void SetIsDispWeatherInfo(bool value) override { DispInfo._isDispWeatherInfo = value; }
	bool IsDispChildInfo() const override { return DispInfo._isDispChildInfo; }
	void SetIsDispChildInfo(bool value) override { DispInfo._isDispChildInfo = value; }
	bool IsDispLoadingScreenLock() const override { return DispInfo._isDispLoadingScreenLock; }
	void SetIsDispLoadingScreenLock(bool value) override { DispInfo._isDispLoadingScreenLock = value; }
	bool IsDispSoundLocalArea() const override { return DispInfo._isDispSoundLocalArea; }
	void SetIsDispSoundLocalArea(bool value) override { DispInfo._isDispSoundLocalArea = value; }
	bool IsDispSceneLoadInfo() const override { return DispInfo._isDispSceneLoadInfo; }
	void SetIsDispSceneLoadInfo(bool value) override { DispInfo._isDispSceneLoadInfo = value; }
	bool IsDispAccountInfo() const override { return DispInfo._isDispAccountInfo; }
	void SetIsDispAccountInfo(bool value) override { DispInfo._isDispAccountInfo = value; }
	bool IsDispSystemInfo() const override { return DispInfo._isDispSystemInfo; }
	void SetIsDispSystemInfo(bool value) override { DispInfo._isDispSystemInfo = value; }
	bool IsDispDeliveryNum() const override { return DispInfo._isDispDeliveryNum; }
	void SetIsDispDeliveryNum(bool value) override { DispInfo._isDispDeliveryNum = value; }
	bool IsDispTournamentInfo() const override { return DispInfo._isDispTournamentInfo; }
	void SetIsDispTournamentInfo(bool value) override { DispInfo._isDispTournamentInfo = value; }
	bool IsEnableDayFinish() const override { return DispInfo._isEnableDayFinish; }
	void SetIsEnableDayFinish(bool value) override { DispInfo._isEnableDayFinish = value; }
	bool IsDoneDayFinish() const override { return DispInfo._isDoneDayFinish; }
	void SetIsDoneDayFinish(bool value) override { DispInfo._isDoneDayFinish = value; }
	bool IsPlural() const override { return DispInfo._isPlural; }
	void SetIsPlural(bool value) override { DispInfo._isPlural = value; }
	bool IsDispFixedWeatherInfo() const override { return DispInfo._isDispFixedWeatherInfo; }
	void SetIsDispFixedWeatherInfo(bool value) override { DispInfo._isDispFixedWeatherInfo = value; }
	bool TestFlag2() const override { return DispInfo._testFlag2; }
	void SetTestFlag2(bool value) override { DispInfo._testFlag2 = value; }
	int TestValue() const override { return DispInfo._testValue; }
	void SetTestValue(int value) override { DispInfo._testValue = value; }
	int GuideType() const override { return DispInfo._guideType; }
	void SetGuideType(int value) override { DispInfo._guideType = value; }

	Ref<InputFieldDialog> DebugInputField; // the open input field

	::DebugInfoDisplay& DebugInfoDisplay() override { return _debugInfoDisplay; }
	::DebugTextTest& DebugTextTest() { return _debugTextTest; }
	DebugMenuRoot& MenuRoot() const { return *_debugMenuRoot; }
	DebugCameraControl& FreeCamera() const { return *_debugCameraControl; }
	DebugRootLogControl& LogView() const { return *_logControl; }
	Ref<::DebugGameParam> DebugGameParam() const { return _debugGameParam; }

	// The average of the frames since the start; not a number when there was none.
	void StartMeasureFps();
	float StopMeasureFps();
	bool IsMeasureFps() const { return _isMeasureFps; }
	// The same for the seconds that a frame's picture takes to prepare; what the device then does with it
	// can't be measured.
	void StartMeasureGpuFt();
	float StopMeasureGpuFt();
	bool IsMeasureGpuFt() const { return _isMeasureGpuFrameTime; }

	Notice<> OnChangeGuideType;
	void OnDebugChangeGuideType() { OnChangeGuideType(); }

	void OnCreate() override;
	void ExternalUpdate(float dt) override;
	void SetUpdatePriority() override;
	void SetUpdateType() override;
	static void Publish(Publisher& root);

private:
	void UpdateInfo();

	Ref<DebugCameraControl> _debugCameraControl;
	Ref<DebugMenuRoot> _debugMenuRoot;
	Ref<DebugSceneManager> _debugSceneManager;
	Ref<DebugRootLogControl> _logControl;
	::DebugTextTest _debugTextTest;
	::DebugInfoDisplay _debugInfoDisplay;
	MemoryMonitor _memMonitor;
	bool _isDeveloper = false;
	Ref<::DebugGameParam> _debugGameParam;
	float _fpsStack = 0;
	int _stackFpsCount = 0;
	bool _isMeasureFps = false;
	float _gpuFtStack = 0;
	int _stackGpuFtCount = 0;
	bool _isMeasureGpuFrameTime = false;
};
