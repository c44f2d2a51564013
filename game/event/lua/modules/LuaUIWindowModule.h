#pragma once

#include "engine/world/SceneObject.h"
#include "game/event/lua/LuaModuleBase.h"
#include "game/masterdata/Id.h"
#include "game/ui/dialog/DialogButton.h"
#include "masterdata/CommonDialogParam.h"
#include "masterdata/TipsDialogParam.h"

#include <map>
#include <string>

struct MINEPARAM;
struct QUESTPARAM;
struct UIASSETPATH;
class InOutController;
template <class T>
class ScriptClass;

namespace Kestle::Lua {

// "UIWindow": opens dialogs and menus for an event. Each opens at once, and has a query that tells when the player
// has closed it; one that was never opened counts as closed.
class LuaUIWindowModule : public LuaModuleBase {
public:
	enum class InOutAssets : int32_t { PrologueTitle, PrologueLetterPaper };

	// Dialogs, one at a time.
	void OpenPopup(std::string_view contentLabel, float time);
	void OpenDialog(COMMONDIALOGPARAM::Defs tableId);
	void OpenOK(std::string_view contentLabel);
	void OpenYesNo(std::string_view contentLabel, bool defaultNo);
	void OpenTipsWindow(TIPSDIALOGPARAM::Defs tipsParam);
	void OpenItemGet(int32_t itemId) { _isClose = true; } // the item log has told of it already
	bool IsClose() const { return _isClose; }
	DialogButton GetLastSelectDialogButton() const { return _dialogButton; }

	void OpenCompost();
	bool IsCloseCompost() const;
	void DestroyCompost();

	void OpenMineEnterUI(Id<MINEPARAM> mineParam);
	bool MineIsEnterUIOpened() const; // it has had its turn, and is out of sight
	bool MineIsFloorSelected() const;
	void CloseMineEnterUI();

	void OnEndEvents() override;

	LuaModuleType ModuleType() const override { return LuaModuleType::UIWindow; }
	void RegisterStaticAndType() override;

private:
	using Binding = ScriptClass<LuaUIWindowModule>;

	static void SetMark();
	DialogClosed Await();
	void OpenCommonDialog(std::string_view contentLabel, DialogType dialogType, DialogButton defaultButton,
						  bool enableCancel, bool enableFade, std::string_view titleLabel, int32_t imagePath);
	void OpenInputField(const std::string& text, int32_t title, bool enableCancel, bool enableFade);
	void OpenCommonQuestDialog(Id<QUESTPARAM> questId);
	void OpenQuestRegister(Id<QUESTPARAM> questId);
	void OpenQuestItemDialog(Id<QUESTPARAM> questId, COMMONDIALOGPARAM::Defs tableId, DialogClosed closed);
	void CreateInOutController(InOutAssets type);
	void RegisterDialogs(Binding& window);
	void RegisterScreens(Binding& window);
	static void RegisterSwitches(Binding& window);

	// Defined in LuaUIWindowMenus.cpp.
	void RegisterMenus(Binding& window);
	void RegisterFarmMenus(Binding& window);
	void RegisterRequestMenus(Binding& window);
	void OpenFertilizer();
	void OpenHonestybox();

	// The windows that it has made, by their templates. Most destroy themselves when they are closed.
	template <class T>
	Ref<T> Make(Id<UIASSETPATH> path, Ref<SceneObject> parent = nullptr) {
		const Ref<SceneObject> made = MakeObject(path, parent);
		return made ? made->Get<T>() : nullptr;
	}
	template <class T, class... Arguments>
	void OpenMenu(Id<UIASSETPATH> path, Arguments... arguments); // Initialize(), then Open(arguments)
	template <class T>
	bool IsClosed(Id<UIASSETPATH> path) const;
	template <class T>
	Ref<T> Window(Id<UIASSETPATH> path) const {
		const auto made = _windows.find(path);
		return made != _windows.end() && made->second ? made->second->Get<T>() : nullptr;
	}
	Ref<SceneObject> MakeObject(Id<UIASSETPATH> path, Ref<SceneObject> parent);
	bool IsGone(Id<UIASSETPATH> path) const { return !Window<Component>(path); }
	void Release(Id<UIASSETPATH> path);

	std::map<int32_t, Ref<SceneObject>> _windows;
	Ref<InOutController> _inOutController;
	std::string _inputString;
	DialogButton _dialogButton = DialogButton::Yes;
	bool _isClose = true;
	bool _openCommonQuest = false; // the script has shown an everyday request
};

} // namespace Kestle::Lua
