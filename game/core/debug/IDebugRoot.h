/*
 * Lets game code ask which debug text is wanted, and write it, without knowing the class that
 * implements the tools. A caller takes the object from Instance, tests the switches that concern
 * it, and adds lines to the display it gets from DebugInfoDisplay. The switches are plain values
 * here: the code that writes the text has to test them itself.
 */
#pragma once

#include "engine/base/Object.h"

// A declaration is enough for the reference returned below. Code that adds text must include
// DebugInfoDisplay.h itself.
class DebugInfoDisplay;

// What the rest of the game needs of the developers' tools: their switches, and the text that lies over the game.
//
//	void Mill::OnDisplayInfo() const {
//		const auto debug = IDebugRoot::Instance();
//		if (debug->IsDispInfo()) debug->DebugInfoDisplay().AddTextL(Format("Sacks : {}\n", _sacks));
//	}
class IDebugRoot {
public:
	static Ref<IDebugRoot> Instance(); // none until the game's managers have been made
	// Virtual, so that deleting the tools through this interface also runs the destructor of the
	// implementing class.
	virtual ~IDebugRoot() = default;

	virtual bool IsActiveDebugCamera() const = 0;
	virtual void SetActivateDebugCamera(bool active) = 0;
	virtual void CloseDebugMenu() = 0;

	// Used as the main switch by AccountManager::OnDisplayInfo, which writes only when this and
	// its own detail switch are both on.
	virtual bool IsDispInfo() const = 0;
	virtual void SetIsDispInfo(bool value) = 0;
	virtual bool IsDispCameraInfo() const = 0;
	virtual void SetIsDispCameraInfo(bool value) = 0;
	virtual bool IsDispCropInfo() const = 0;
	virtual void SetIsDispCropInfo(bool value) = 0;
	virtual bool IsDispNpcInfo() const = 0;
	virtual void SetIsDispNpcInfo(bool value) = 0;
	virtual bool IsDispAnimalInfo() const = 0;
	virtual void SetIsDispAnimalInfo(bool value) = 0;
	virtual bool IsDispWeatherInfo() const = 0;
	virtual void SetIsDispWeatherInfo(bool value) = 0;
	virtual bool IsDispChildInfo() const = 0;
	virtual void SetIsDispChildInfo(bool value) = 0;
	virtual bool IsDispLoadingScreenLock() const = 0;
	virtual void SetIsDispLoadingScreenLock(bool value) = 0;
	virtual bool IsDispSoundLocalArea() const = 0;
	virtual void SetIsDispSoundLocalArea(bool value) = 0;
	virtual bool IsDispSceneLoadInfo() const = 0;
	virtual void SetIsDispSceneLoadInfo(bool value) = 0;
	// The detail switch for the sign-in text. It has no effect there while IsDispInfo is off.
	virtual bool IsDispAccountInfo() const = 0;
	virtual void SetIsDispAccountInfo(bool value) = 0;
	virtual bool IsDispSystemInfo() const = 0;
	virtual void SetIsDispSystemInfo(bool value) = 0;
	virtual bool IsDispDeliveryNum() const = 0;
	virtual void SetIsDispDeliveryNum(bool value) = 0;
	virtual bool IsDispTournamentInfo() const = 0;
	virtual void SetIsDispTournamentInfo(bool value) = 0;
	virtual bool IsEnableDayFinish() const = 0;
	virtual void SetIsEnableDayFinish(bool value) = 0;
	virtual bool IsDoneDayFinish() const = 0;
	virtual void SetIsDoneDayFinish(bool value) = 0;
	virtual bool IsPlural() const = 0;
	virtual void SetIsPlural(bool value) = 0;
	virtual bool IsDispFixedWeatherInfo() const = 0;
	virtual void SetIsDispFixedWeatherInfo(bool value) = 0;
	virtual bool TestFlag2() const = 0;
	virtual void SetTestFlag2(bool value) = 0;
	virtual int TestValue() const = 0;
	virtual void SetTestValue(int value) = 0;
	virtual int GuideType() const = 0;
	virtual void SetGuideType(int value) = 0;

	// The leading colons name the class, since inside this interface the method of the same name
	// hides it. It returns a reference, so a caller that has the tools needs no null test for the
	// display.
	virtual ::DebugInfoDisplay& DebugInfoDisplay() = 0;
};
