// The events that take the player into the mine, down its floors and out again, and the one after a stone has hit.

#include "game/core/state/GameInfo.h"
#include "game/event/lua/LuaManager.h"
#include "game/event/lua/modules/LuaEnvironmentModule.h"
#include "game/event/lua/modules/LuaFastTravelModule.h"
#include "game/event/lua/modules/LuaFieldCharacterModule.h"
#include "game/event/lua/modules/LuaUIWindowModule.h"
#include "game/gimmick/FieldWork.h"
#include "game/gimmick/WorkExecutor.h"
#include "game/masterdata/TableAccessor.h"
#include "game/mine/LuaMineModule.h"
#include "game/mine/MineController.h"
#include "game/mine/MineInfo.h"
#include "game/mine/MineManager.h"
#include "game/mine/MineParamNominator.h"
#include "game/mine/floor/MineTrapHole.h"
#include "game/player/Player.h"
#include "game/services/sound/SoundManager.h"
#include "game/ui/UIManager.h"
#include "game/ui/UIUtil.h"
#include "game/ui/hud/UIIngame.h"
#include "game/ui/overlay/AlwaysOnDisplayUIContainer.h"
#include "masterdata/MsgId.h"
#include "masterdata/SoundFile.h"

#include <optional>

namespace {

using namespace fieldwork;
using namespace Kestle::Lua;

constexpr SOUNDFILE::Defs FOOTSTEPS = SOUNDFILE::SE_042, STARTLED = SOUNDFILE::SE_076;

// Module must be the class registered under the given type. The accessors below keep each pair in
// one place.
template <class Module>
Module& ModuleOf(LuaModuleType type) {
	return *LuaManager::Instance()->GetLuaModule<Module>(type);
}
auto& Mine() { return ModuleOf<LuaMineModule>(LuaModuleType::MineAction); }
auto& Travel() { return ModuleOf<LuaFastTravelModule>(LuaModuleType::FastTravel); }
auto& Clock() { return ModuleOf<LuaEnvironmentModule>(LuaModuleType::Environment); }
auto& Windows() { return ModuleOf<LuaUIWindowModule>(LuaModuleType::UIWindow); }
auto& Characters() { return ModuleOf<LuaFieldCharacterModule>(LuaModuleType::FieldCharacter); }
IWipeManager& Wipe() { return AlwaysOnDisplayUIContainer::WipeManager(); }

// Keeps bag and menu shut, and lets no failure leave the screen covered.
class MineExecutor : public WorkExecutor {
protected:
	static constexpr float Delay = 1.5f; // seconds for which a new floor stays covered

	virtual Task<> Act() = 0;

	Task<bool> Ask(MsgId::Defs question) {
		// Shared with the dialog's callback, because the dialog may close after this event has
		// been stopped and its own frame is gone. Any answer but Yes counts as No.
		const auto answer = std::make_shared<std::optional<DialogButton>>();
		UIManager::Instance()->OpenCommonDialog({.text = UIUtil::Message(question),
												 .defaultButton = DialogButton::No,
												 .closed = [answer](DialogButton button) { *answer = button; },
												 .enableFade = false});
		co_await WaitUntil([&] { return answer->has_value(); });
		co_return *answer == DialogButton::Yes;
	}

	Task<> Cover() {
		// Raised before the wipe starts, so that an event stopped halfway through it still has its
		// cover taken off by GiveBack. Uncover lowers it only after its own wipe has ended, for
		// the same reason.
		_covers = true;
		Wipe().PlayWipeIn().Forget();
		co_await WaitUntil([] { return !Wipe().IsPlaying(); });
		// The clock stops only once the screen is fully covered, and Uncover starts it again
		// before anything shows.
		Clock().SetActiveTimeSchedule(false);
	}

	Task<> Uncover() {
		Clock().SetActiveTimeSchedule(true);
		Wipe().PlayWipeOut().Forget();
		co_await WaitUntil([] { return !Wipe().IsPlaying(); });
		_covers = false;
	}

	Task<> WalkOffTo(FASTTRAVEL::Defs goal) {
		co_await Cover();
		SoundManager::Instance()->PlaySe(FOOTSTEPS);
		Travel().Goto(goal);
		// Goto only starts the journey. The cover has to stay until it is finished, or the change
		// of place would be seen.
		co_await WaitUntil([] { return Travel().IsFinished(); });
		co_await Uncover();
	}

	Task<> BuildFloorBelow(bool isHoleEvent) {
		Travel().MineGoDown(isHoleEvent);
		// This relies on the flag being down at the first poll, or the old floor would pass for
		// the new one. MineManager::Build lowers it before it awaits the building.
		co_await WaitUntil([] { return MineManager::Instance()->IsCreatedArea(); });
	}

	// An override must call this one as well, as MineEnterExecutor does, or the cover and the mine
	// module would be left as they are.
	void GiveBack() override {
		if (_covers) Wipe().SyncWipe(false);
		Mine().OnEndedMineAction();
	}

private:
	// Final, so that Setup has given the mine module its target before the Act of any of these
	// events runs.
	Task<> Work() final {
		Mine().Setup(_target);
		return Act();
	}

	bool _covers = false;
};

class MineEnterExecutor : public MineExecutor {
	static constexpr CharaLabel VISITOR = CharaLabel::Chara0;

	Task<> Act() override {
		const Ref<MineParamNominator> mouth = _target->Get<MineParamNominator>();
		// Binds the player to the label first, since the calls that follow name the character only
		// by it.
		Characters().SetChara(VISITOR, &ThePlayer()->Host());
		Characters().CancelRideOrCarry(VISITOR);
		co_await WaitUntil([] { return Characters().IsCanceledRideOrCarry(VISITOR); });
		// Backing out ends the event with a walk to the exit point, before the player is made
		// kinematic and before the screen is covered.
		if (!co_await ChooseFloor(mouth->MineParam())) co_return co_await Walk(mouth->ExitPointObject()->Position());

		Characters().SetKinematic(VISITOR, true);
		co_await Walk(mouth->MoveEndPos());
		co_await WalkOffTo(mouth->FastTravelID);
		Mine().ShowCurrentFloor();
	}

	// False when the player has backed out.
	Task<bool> ChooseFloor(MINEPARAM::Defs mine) {
		// There is a choice only from the first full interval on. With an interval of 10, a player
		// who has reached floor 9 starts at floor 1 unasked, and one who has reached floor 10 gets
		// the window.
		if (GameInfo::Instance()->MineInfo().GetReachedFloor(mine) < TableAccessor::MineParam()->floor_interval(mine)) {
			MineManager::Instance()->SetMineParam(mine, 1);
			co_return true;
		}
		Windows().OpenMineEnterUI(mine);
		co_await WaitUntil([] { return Windows().MineIsEnterUIOpened(); });
		// Read before the window is closed. This branch sets no mine or start floor itself.
		const bool isChosen = Windows().MineIsFloorSelected();
		Windows().CloseMineEnterUI();
		co_return isChosen;
	}

	Task<> Walk(Vector3 goal) {
		Characters().WalkTo(VISITOR, goal);
		co_await WaitUntil([] { return Characters().IsMoveEnd(VISITOR); });
	}

	void GiveBack() override {
		// Done however far Act has come, even if the player was never made kinematic. The player
		// may already be gone by then.
		if (ThePlayer()) ThePlayer()->SetKinematic(false);
		MineExecutor::GiveBack();
	}
};

class MineExitExecutor : public MineExecutor {
	Task<> Act() override {
		if (co_await Ask(MsgId::MINE_LEAVE)) co_await WalkOffTo(Travel().GetMineExitFtID());
	}
};

// The question comes before the cover, so a No leaves the screen and the floor untouched. The
// floor is shown by name or number only after the uncovering, when it can be seen.
class MineGoDown : public MineExecutor {
	Task<> Act() override {
		if (!co_await Ask(MsgId::MINE_GO_DOWN)) co_return;
		co_await Cover();
		SoundManager::Instance()->PlaySe(FOOTSTEPS);
		co_await BuildFloorBelow(false);
		co_await WaitUnscaledSeconds(Delay);
		co_await Uncover();
		Mine().ShowCurrentFloor();
	}
};

class MineOnHole : public MineExecutor {
	static constexpr float OnHideHoleDelay = 0.5f, SINKING = 1; // seconds

	// A hole that was dug from a step away shows before this event starts, so its state can't tell the two apart.
	Task<> Act() override {
		MineTrapHole& hole = *_target->Get<MineTrapHole>();
		ThePlayer()->PlayEmotion(EMOTIONFILE::SURPRISE_01_FIELD);
		ThePlayer()->StopMove();
		SoundManager::Instance()->PlaySe(STARTLED);
		// StartPreTrapHole and StartTrapHole both lead here, and the hole itself says which of the
		// two is meant.
		return hole.HasGivenWay() ? Fall() : Reveal(hole);
	}

	Task<> Reveal(MineTrapHole& hole) {
		const Ref<IMineCanHitObject> floor = Mine().MineCtrl()->CurrentTargetHitObject(hole.Cell());
		// The order of the test matters: the hole must be shown even where the cell has nothing to
		// hit. EndApplyHitByEvent then follows in either case.
		if (hole.PlayApplyShow() && floor) floor->ApplyHit(hole.CellIndex(), false);
		hole.EndApplyHitByEvent();
		co_await WaitUnscaledSeconds(OnHideHoleDelay);
	}

	Task<> Fall() {
		ThePlayer()->InCAction = false;
		ThePlayer()->CancelAction();
		co_await WaitUnscaledSeconds(OnHideHoleDelay);
		// The cell gives way while the screen is still open, so the player is seen sinking for a
		// second before the cover closes.
		MineManager::Instance()->ApplyTrapHole(_target);
		ThePlayer()->ChangeState(ACTIONSTATEID::PitDownStand);
		co_await WaitSeconds(SINKING);
		co_await Cover();
		co_await BuildFloorBelow(true);
		// Still under the cover, so the change from the pit pose back to normal goes unseen.
		ThePlayer()->ResumeAction();
		co_await WaitUnscaledSeconds(Delay);
		co_await Uncover();
		// Paid only now because the cost depends on how many floors the descent took, which is
		// known once the floor below is built.
		MineManager::Instance()->ApplyHoleHp();
		Mine().ShowCurrentFloor();
	}
};

// A player whom the stone has exhausted collapses, which stops this event.
class MineFallStone : public MineExecutor {
	static constexpr auto TIP = TIPSDIALOGPARAM::Tips_Home_021, PAD_TIP = TIPSDIALOGPARAM::Tips_Controller_Home_021;

	Task<> Act() override {
		ThePlayer()->StopMove();
		ThePlayer()->CancelAction();
		co_await WaitFrame();
		co_await Perform(ACTIONSTATEID::Dizzy);
		// Must come before the tip: the early return below would otherwise leave isHitEvent set,
		// and from then on neither stones nor holes could strike the player.
		MineManager::Instance()->EndHitAnim();

		// This holds the number of an event flag, not a yes or no. The flag of TIP stands for the
		// gamepad's version too, so the player sees one of them once, whichever device is in use.
		const auto isTipKnown = TableAccessor::TipsDialogParam()->showFlag(TIP);
		if (GameInfo::Instance()->GetEventFlag(isTipKnown)) co_return;
		// Set before the window opens, so a tip that is cut short doesn't come back.
		GameInfo::Instance()->SetEventFlag(isTipKnown, true);
		Windows().OpenTipsWindow(UIUtil::IsOnGamepad() ? PAD_TIP : TIP);
		co_await WaitUntil([] { return Windows().IsClose(); });
	}
};

}

// Ties each event to its class. A touch picks ExitMine or MineGoDown in SetTouchEventID, and the
// controller's Interrupt queues MineOnHole and HitFallStone.
EVENT_EXECUTOR(EnterMine, MineEnterExecutor)
EVENT_EXECUTOR(ExitMine, MineExitExecutor)
EVENT_EXECUTOR(MineGoDown, MineGoDown)
EVENT_EXECUTOR(MineOnHole, MineOnHole)
EVENT_EXECUTOR(HitFallStone, MineFallStone)
