/*
 * Fills the menu's first page, from which the other pages are reached. Most entries open a page in
 * the sub window; the rest switch a setting or act at once. Entries appear in the order of the
 * calls, and conditions outside of a callback are tested only when the list is built.
 */
#include "game/debug/pages/DebugMenuConstructorMain.h"

#include "engine/base/Time.h"
#include "game/debug/DebugViewActiveTouchArea.h"
#include "game/debug/pages/DebugPageUtil.h"
#include "game/debug/pages/DevicePages.h"
#include "game/debug/pages/DisplayPages.h"
#include "game/debug/pages/FarmPages.h"
#include "game/debug/pages/PeoplePages.h"
#include "game/debug/pages/SystemPages.h"
#include "game/debug/pages/WorldPages.h"
#include "game/services/scene/SceneChanger.h"
#include "game/ui/title/TitleUI.h"

template <class Page, class... Args>
void DebugMenuConstructorMain::AddPage(std::string_view label, Args... args) {
	// The page is made at the press, so building this list constructs none of them and each press
	// starts with fresh fields. The arguments are copied into the callback.
	AddButton(label, [=, this] { OpenSubWindow(std::make_shared<Page>(args...)); });
}

void DebugMenuConstructorMain::CreateWindow() {
	AddToggle("ViewActiveTouchArea", DebugViewActiveTouchArea::Instance()->IsView);
	// Off stops the scaled time and on sets exactly 1, not the scale that was there before.
	AddToggle("TimeScaleOnOff", true, [](bool isOn) { Time::SetScale(isOn ? 1 : 0); });
	// The entry exists only if the title screen does at the time of the build.
	if (TitleUI::Instance) AddPage<DebugMenuConstructorTitle>("Title");
	// With cells 25 high a column takes 20 items. The list has 38 with the back button, or 39 with
	// the title entry, and so fills two columns; more than 40 would start a third.
	AddPage<DebugMenuConstructorPlayer>("Player");
	AddPage<DebugMenuConstructorInput>("Input");
	AddPage<DebugMenuConstructorCameraSettings>("CameraSettings");
	AddPage<DebugMenuConstructorEventFlag>("EventFlag");
	AddPage<DebugMenuConstructorEvent>("Event");
	AddPage<DebugMenuConstructorEnvironment>("Environment");
	AddPage<DebugMenuConstructorFastTravel>("FastTravel");
	AddPage<DebugMenuConstructorDisplay>("DebugInfo");
	AddPage<DebugMenuConstructorMine>("Mine");
	AddPage<DebugMenuConstructorFamily>("Family");
	AddPage<DebugMenuConstructorCrop>("Crop");
	AddPage<DebugMenuConstructorItem>("Item");
	AddPage<DebugMenuConstructorUI>("UI");
	AddPage<DebugMenuConstructorMessage>("Message");
	AddPage<DebugMenuConstructorSound>("Sound");
	AddPage<DebugMenuConstructorEffect>("Effect");
	// Only the address is copied, so the flag outlasts the fade page and keeps its value from one
	// opening to the next.
	AddPage<DebugMenuConstructorFade>("FadeDirectionTest", &_loadingFadeLockFlag);
	AddPage<DebugMenuConstructorRendering>("Rendering");
	AddPage<DebugMenuConstructorGrass>("Grass");
	AddPage<DebugMenuConstructorSaveData>("SaveData");
	AddPage<DebugMenuConstructorTool>("Tool");
	AddPage<DebugMenuConstructorAchievement>("Achievement");
	AddPage<DebugMenuConstructorVillageUtil>("VillageUtil");
	AddPage<DebugMenuConstructorNpc>("Npc");
	AddButton("Endroll", [] {
		// Tested at the press, since the game's state may have changed after the list was built;
		// elsewhere the button does nothing.
		if (debug::IsInPlay() || debug::IsAtTitle()) scene::SceneChanger::Instance()->GoEndroll();
	});
	AddPage<DebugMenuConstructorFreeCamera>("FreeCamera");
	AddPage<DebugMenuConstructorAnimal>("Animal");
	AddPage<DebugMenuConstructorFurniture>("Furniture");
	AddPage<DebugMenuConstructorPlayerFace>("PlayerFace");
	AddPage<DebugMenuConstructorSceneChange>("SceneChange");
	AddPage<DebugMenuConstructorCameraAnimation>("CameraAnimation");
	AddPage<DebugMenuConstructorWorldMap>("WorldMapDebug");
	AddPage<DebugMenuConstructorField>("Field");
	AddPage<DebugMenuConstructorTesters>("Testers");
	AddPage<DebugMenuConstructorSample>("Menu1Click");
	// Replaces the window's own back action and closes the menu through the debug root. The button
	// still comes last, because the window appends it after this method.
	SetActionToBackButton([this] { CloseDebugMenu(); }, "閉じる");
}
