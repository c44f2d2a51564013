#pragma once

#include "engine/base/Delegate.h"
#include "engine/base/Math.h"

#include <memory>
#include <string>
#include <vector>

class DebugMenuRoot;
class DebugMenuWindow;
class DebugMenuWindowConstructorBase;
class DebugRoot;
class DebugSceneManager;

// What the windows and all pages of the developers' menu share.
struct DebugMenuContext {
	Ref<DebugRoot> Root;
	Ref<DebugMenuRoot> MenuRoot;
	Ref<DebugSceneManager> SceneManager;
};

using DebugPage = std::shared_ptr<DebugMenuWindowConstructorBase>;

// A page of the developers' menu: a list of entries, each a label, the value that it shows and what it does.
//
//	void DebugMenuConstructorDoors::CreateWindow() {
//		AddButton("OpenAll", [] { Doors().OpenAll(); });
//		AddToggle("Locked", Doors().isLocked);
//	}
//
// Each opening makes a new page, whose fields last through its rebuilds. It lives on while one of its entries or
// tasks runs. Every page ends with a back button that closes it.
class DebugMenuWindowConstructorBase : public std::enable_shared_from_this<DebugMenuWindowConstructorBase> {
public:
	virtual ~DebugMenuWindowConstructorBase() = default;

	const std::string& Title() const { return _menuTitle; }

	// The window calls the first once, the second for every build, and the third when the page leaves it.
	virtual void Initialize(DebugMenuWindow& target, const DebugMenuContext& context);
	virtual void CreateWindow() = 0;
	void Close();

protected:
	using Action = Delegate<void()>;
	using Options = std::vector<std::string>;

	explicit DebugMenuWindowConstructorBase(std::string_view title) : _menuTitle(title) {}
	virtual void OnClose() {}

	void AddButton(std::string_view label, Action action);
	void AddToggle(std::string_view label, bool isOn, Delegate<void(bool)> change);
	void AddDropdown(std::string_view label, Options options, int index, Delegate<void(int)> change,
					 Action submit = nullptr);
	void AddDropdown(std::string_view label, const std::vector<int>& options, int index, Delegate<void(int)> change,
					 Action submit = nullptr);
	void AddSlider(std::string_view label, float value, float max, float min, Delegate<void(float)> change, float step);
	void AddInput(std::string_view label, float value, Delegate<void(float)> change);
	void AddInput(std::string_view label, std::string_view value, Delegate<void(std::string)> change);
	void AddInput(std::string_view label, Vector3 value, Delegate<void(Vector3)> change);

	// Shorthands. A variable has to last as long as the page, and whole numbers are cut towards zero.
	void AddToggle(std::string_view label, bool& variable);
	void AddWholeInput(std::string_view label, int32_t value, Delegate<void(int32_t)> change);
	void AddWholeSlider(std::string_view label, int32_t value, int32_t max, int32_t min, Delegate<void(int32_t)> change,
						int32_t step = 1);
	// A drop-down whose button acts on the option that it shows.
	void AddChoice(std::string_view label, Options options, int index, Delegate<void(int)> submit);

	void SetActionToBackButton(Action action, std::string_view label = {});
	void AddUpdateMethod(Action method); // It is called in every frame, until the page is closed.

	void RefreshWindow(); // Builds the page anew, so that its entries show the present values.
	void OpenSubWindow(DebugPage page);
	void CloseThisWindow();
	void CloseDebugMenu();

	DebugMenuContext _context;

private:
	template <class... Args>
	Delegate<void(Args...)> Guarded(Delegate<void(Args...)> action);

	std::string _menuTitle;
	Ref<DebugMenuWindow> _targetWindow; // None once the page is closed.
};
