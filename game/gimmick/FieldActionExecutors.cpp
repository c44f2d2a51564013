/*
 * Runs the player's work on the field, one executor for each event name registered at the end.
 * Most share FieldActionExecutor::Work, which sets up the Lua module for the target, greys out the
 * field buttons, runs Act, and then opens a window if _newItem was set. Act checks the tool, turns
 * the player and plays the motion. For trees, stones, finds and grass, the effect itself happens
 * in CallEvent, when the event with the matching name arrives. The two fishing executors stand
 * apart and leave the buttons alone.
 */
#include "game/event/EventController.h"
#include "game/event/IEventTouchObject.h"
#include "game/event/lua/CharaLabel.h"
#include "game/event/lua/LuaManager.h"
#include "game/event/lua/modules/LuaBustUpModule.h"
#include "game/event/lua/modules/LuaFieldActionModule.h"
#include "game/event/lua/modules/LuaFieldItemModule.h"
#include "game/event/talk/TextBox.h"
#include "game/field/grass/GrassCutActionController.h"
#include "game/fishing/FishingController.h"
#include "game/gimmick/FieldWork.h"
#include "game/gimmick/WorkExecutor.h"
#include "game/gimmick/stone/Stone.h"
#include "game/gimmick/tree/Tree.h"
#include "game/player/Player.h"
#include "game/ui/hud/UIIngame.h"
#include "masterdata/ActionStateId.h"
#include "masterdata/ItemCategory.h"
#include "masterdata/MsgId.h"

// The events in which the player takes something from the field: wood, stone, fruit, finds, grass and fish.
namespace {

using namespace fieldwork;
using namespace Kestle::Lua;
using evet::EventUndone;

template <class Module>
Ref<Module> ModuleOf(LuaModuleType type) {
	return LuaManager::Instance()->GetLuaModule<Module>(type);
}

// Whether the player can use that tool now. If not, they are told why.
bool HasToolReady(ITEMCATEGORY::Defs kind, bool isGoodEnough = true) {
	EventUndone undone{};
	// The caller may have judged the level already. With a tool of level 3, 3 < 0 fails and only
	// the strength is left to check, while 3 < INT32_MAX holds and gives ToolLvLow. A missing tool
	// is reported before either.
	if (CanUseTool(kind, isGoodEnough ? 0 : INT32_MAX, undone)) return true;
	Refuse(kind, undone);
	return false;
}

// Keeps bag and menu shut while it works, and afterwards shows an item that the player hadn't met before.
class FieldActionExecutor : public WorkExecutor {
protected:
	virtual Task<> Act() = 0;

	// Called before the target gives its item.
	void NoteItem() {
		const int32_t item = _fieldAction->GetItemIdFromStageObject();
		// Stays 0 for an item that is known already, and then Work opens no window.
		if (_fieldAction->IsUnacquired(item)) _newItem = item;
	}

	Ref<LuaFieldActionModule> _fieldAction;
	int32_t _newItem = 0;

private:
	Task<> Work() final {
		// The module has to know the target before Act, which asks it about the tree or stone.
		_fieldAction = ModuleOf<LuaFieldActionModule>(LuaModuleType::FieldAction);
		_fieldAction->SetUp(_target);
		Hud().GrayoutFieldUIBtn(true);
		co_await Act();
		if (_newItem) co_await OpenWindow(_newItem);
	}

	void GiveBack() final {
		// The screen may be gone by the time the work ends, so it is looked for first.
		if (UIIngame::ExistsInstance()) Hud().GrayoutFieldUIBtn(false);
	}
};

class CutTreeFieldExecutor : public FieldActionExecutor {
	Task<> Act() override {
		if (!HasToolReady(ITEMCATEGORY::Axe, _fieldAction->CanCutTree())) co_return;
		ThePlayer()->TurnToNoAnim(_target->Position());
		// A tap may hit an object other than the tree itself, so the blow counts when the owner of
		// the touched object is this tree. The lambda holds its own reference to the tree.
		co_await PerformBlows(ACTIONSTATEID::CutTree, [tree = _target](const evet::TapResult& hit) {
			const auto touched = hit.HitObject->Get<evet::IEventTouchObject>();
			return touched && touched->EventOwner() && tree == &touched->EventOwner()->Host();
		});
	}

	void CallEvent(std::string_view eventName) override {
		// Other event names pass through without effect. The tree may have gone since the work
		// began, so the target is tested before its component is read.
		if (eventName != "CutTree" || !_target || !_target->Get<Tree>()->IsEnableCutIgnoreHP()) return;
		// Comes before the cut, because an item that has been given no longer counts as new.
		NoteItem();
		_fieldAction->CutTree();
	}
};

class CrushStoneFieldExecutor : public FieldActionExecutor {
	Task<> Act() override {
		if (!HasToolReady(ITEMCATEGORY::Hammer, _fieldAction->CanCrushStone())) co_return;
		ThePlayer()->TurnToNoAnim(_target->Position());
		// Here the tapped object has to be the stone itself, with no detour through an owner.
		co_await PerformBlows(ACTIONSTATEID::CrushStone,
							  [rock = _target](const evet::TapResult& hit) { return hit.HitObject == rock; });
	}

	void CallEvent(std::string_view eventName) override {
		if (eventName != "CrushStone" || !_target || !_target->Get<Stone>()->IsEnableCrushIgnoreHP()) return;
		NoteItem();
		_fieldAction->CrushStone();
	}
};

class HarvestFruitsExecutor : public FieldActionExecutor {
	using TreeHarvestType = LuaFieldActionModule::TreeHarvestType;
	static constexpr float REACHING_UP = 0.5f; // seconds

	Task<> Act() override {
		ThePlayer()->TurnTo(_target->Position());
		const TreeHarvestType type = _fieldAction->GetTreeHarvestType();
		// Without ripe fruit there is only a message, TREE_02 if little is missing and TREE_01
		// otherwise. The module is told once the text has been closed.
		if (type != TreeHarvestType::Enable) {
			co_await PlayFieldActionText(type == TreeHarvestType::ALittleMore ? MsgId::TREE_02 : MsgId::TREE_01);
			co_return _fieldAction->SawHarvestEv();
		}
		co_await WaitUntil([] { return ThePlayer()->IsMoveEnd(); });
		// Kept as a task and awaited only at the end, so that the fruit is given after half a
		// second and not after the whole motion.
		Task<> motion = Perform(ACTIONSTATEID::GetFruit);
		co_await WaitSeconds(REACHING_UP);
		NoteItem();
		_fieldAction->HarvestFruits();
		co_await motion;
	}

	Task<> PlayFieldActionText(MsgId::Defs text) {
		ui::TextBox& window = Hud().TextBox();
		window.OpenTextBox(false, true, true);
		ModuleOf<LuaBustUpModule>(LuaModuleType::BustUp)->AddCharaMsg(CharaLabel::System, text);
		co_await WaitUntil([&] { return window.IsTalkEnd(); });
		window.CloseTextBox(true);
	}
};

class PickItemExecutor : public FieldActionExecutor {
	Task<> Act() override {
		// This is no coroutine: the setup runs as soon as Act is called, and the motion's task is
		// handed on to Work.
		_eventItem = ModuleOf<LuaFieldItemModule>(LuaModuleType::FieldItem);
		_eventItem->SetUp(_target);
		ThePlayer()->TurnToNoAnim(_target->Position());
		return Perform(ACTIONSTATEID::GetItem);
	}

	void CallEvent(std::string_view eventName) override {
		if (eventName != "GetItem") return;
		// Asked before Pick, which would make a first find look like a known one. The id comes
		// from the item module, so NoteItem isn't used here.
		if (_eventItem->CheckFirstGet()) _newItem = _eventItem->GetItemId();
		_eventItem->CheckBag();
		_eventItem->Pick();
	}

	Ref<LuaFieldItemModule> _eventItem;
};

class GrassCutExecutor : public FieldActionExecutor {
	Task<> Act() override {
		if (!HasToolReady(ITEMCATEGORY::Sickle)) co_return;
		// The place to face comes from the grass controller, which also does the cutting, and not
		// from the event's target.
		ThePlayer()->TurnToNoAnim(GrassCutActionController::Instance()->GetCutTarget());
		co_await Perform(ACTIONSTATEID::Weed);
	}

	void CallEvent(std::string_view eventName) override {
		if (eventName == "Sickle") GrassCutActionController::Instance()->CutImpl();
	}
};

// Only casts the line: the spot's controller goes on from there, outside of any event.
class FishingExecutor : public WorkExecutor {
	Task<> Work() override {
		// Checked apart from HasToolReady, which would show the general message for a missing
		// tool.
		if (!Owns(ITEMCATEGORY::FishingRod)) co_return PopUp(MsgId::FISHING_NOFISHINGROD);
		if (!HasToolReady(ITEMCATEGORY::FishingRod)) co_return;
		// The spot is set up before the player enters the fishing state.
		_target->Get<fishing::FishingController>()->SetUp();
		ThePlayer()->ChangeState(ACTIONSTATEID::Fishing);
	}
};

class EndFishingExecutor : public WorkExecutor {
	Task<> Work() override {
		// A player who has gone also ends the wait, or the event would never finish.
		co_await WaitUntil([] { return !ThePlayer() || ThePlayer()->IsActionEnd(); });
	}
};

}

EVENT_EXECUTOR(CutTreeField, CutTreeFieldExecutor)
EVENT_EXECUTOR(CrushStoneField, CrushStoneFieldExecutor)
EVENT_EXECUTOR(HarvestFruits, HarvestFruitsExecutor)
EVENT_EXECUTOR(Pick, PickItemExecutor)
EVENT_EXECUTOR(GrassCut, GrassCutExecutor)
EVENT_EXECUTOR(Fishing, FishingExecutor)
EVENT_EXECUTOR(EndFishing, EndFishingExecutor)
