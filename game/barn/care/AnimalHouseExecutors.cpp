/*
 * Handles feeding, cleaning, egg collecting and the incubator. The first three start a player
 * motion in StartAction and leave the real work to CallEvent, which passes it to the
 * LuaAnimalHouseModule and then moves the state on so that the base class ends the event. The
 * incubator has no motion of its own: it shows either a message that explains why no egg can be
 * put in or a bar to choose one from, and sets Finished when that is done.
 */
#include "engine/world/SceneObject.h"
#include "game/barn/AnimalHouseManager.h"
#include "game/barn/AnimalHouseManagerImpl.h"
#include "game/barn/care/CareExecutor.h"
#include "game/core/state/GameInfo.h"
#include "game/event/Nominators.h"
#include "game/event/lua/LuaManager.h"
#include "game/event/lua/modules/LuaAnimalHouseModule.h"
#include "game/event/lua/modules/LuaEnvironmentModule.h"
#include "game/event/lua/modules/LuaSelectBarModule.h"
#include "game/items/ItemInfo.h"
#include "game/player/Player.h"
#include "game/services/sound/SoundManager.h"
#include "game/ui/UIManager.h"
#include "game/ui/UIUtil.h"
#include "masterdata/BarnText.h"
#include "masterdata/ItemCategory.h"
#include "masterdata/SoundFile.h"

// Work on troughs, dirt, nests and the incubator.

namespace farm {

using namespace Kestle::Lua;

class FeedExecutor final : public AnimalHouseExecutor {
	Task<> StartAction() override {
		FaceTarget();
		co_return _player->ChangeState(ACTIONSTATEID::Fertilize); // Feed is thrown in the same way.
	}
	void CallEvent(std::string_view name) override {
		// The effect and the food have separate signals, so the throw can be seen before the
		// trough counts as filled.
		if (name == "Effect") AnimalHouse().PlayFeedEffect(*_target);
		if (name != "Feed") return;
		// The target must carry a FoodSlot, because the result of Get is dereferenced without a
		// test.
		AnimalHouse().PutFood(*_target->Get<FoodSlot>());
		_state = State::WaitWorked;
	}
};
EVENT_EXECUTOR(Feed, FeedExecutor)

class CleanExecutor final : public AnimalHouseExecutor {
	Task<> StartAction() override {
		FaceTarget();
		SoundManager::Instance()->PlaySe(SOUNDFILE::SE_029);
		co_return _player->ChangeState(ACTIONSTATEID::Clean);
	}
	void CallEvent(std::string_view name) override {
		if (name != "Clean") return;
		AnimalHouse().CleanDirty(*_target);
		_state = State::WaitWorked;
	}
};
EVENT_EXECUTOR(Clean, CleanExecutor)

class PickEggExecutor final : public AnimalHouseExecutor {
	Task<> StartAction() override {
		FaceTarget();
		co_return _player->ChangeState(ACTIONSTATEID::GetItem);
	}
	void CallEvent(std::string_view name) override {
		if (name != "GetItem") return;
		AnimalHouse().PickEgg(*_target->Get<evet::ItemParamNominator>());
		// Finished, unlike WaitWorked, ends the event at the next update without waiting for the
		// rest of the motion.
		_state = State::Finished;
	}
};
EVENT_EXECUTOR(PickEgg, PickEggExecutor)

class IncubatorExecutor final : public AnimalHouseExecutor {
	Task<> StartAction() override {
		FaceTarget();
		// The order decides which message is shown when several reasons apply. An incubator that
		// holds an egg reports that first, even if the player has no egg to offer.
		if (AnimalHouse().IsExistEgg()) {
			co_await Tell(BarnText::incubator_05);
		} else if (!GameInfo::Instance()->ItemInfo().IsExistHaveItem(ITEMCATEGORY::Egg)) {
			co_await Tell(BarnText::incubator_07);
		} else if (!AnimalHouse().IsEnablePutEgg()) {
			co_await Tell(BarnText::incubator_06);
		} else {
			co_await PlayIncubator();
		}
		_state = State::Finished;
	}
	void CallEvent(std::string_view name) override {
		if (name == "Stop") Bar().Hide(true);
	}

	Task<> PlayIncubator() {
		// The bar opens only after the player has come to rest in the Wait state and one more
		// frame has passed.
		co_await Until([this] { return _player->CurrentState() == ACTIONSTATEID::Wait; });
		co_await NextFrame();
		Bar().Setup(ITEMCATEGORY::Egg);
		LetClockRun(true);
		co_await Until([this] { return _canceled || Bar().Selected(); });
		// A cancelled choice leaves here, before the bar is asked for an item, so no egg is put
		// in.
		if (_canceled) co_return;
		// The bar can also close without an item, and then the incubator stays as it was. PutEgg
		// is awaited, so the event does not finish before it does.
		if (Bar().ExistItem()) co_await AnimalHouseManager::InstanceImpl()->PutEgg(_target, Bar().GetSelectItemId());
		LetClockRun(false);
	}

	static Task<> Tell(MsgId::Defs message) {
		const auto screens = UIManager::Instance();
		screens->OpenCommonDialog(
			{.text = UIUtil::Message(message), .type = DialogType::OK, .defaultButton = DialogButton::OK});
		// Waiting here keeps the event alive while the message is open. The lambda may capture by
		// reference because screens lives in the coroutine's frame for the whole wait.
		co_await Until([&] { return !screens->IsShowingCommonDialog(); });
	}
	static LuaSelectBarModule& Bar() {
		return *LuaManager::Instance()->GetLuaModule<LuaSelectBarModule>(LuaModuleType::SelectBar);
	}
	static void LetClockRun(bool runs) {
		LuaManager::Instance()
			->GetLuaModule<LuaEnvironmentModule>(LuaModuleType::Environment)
			->SetActiveTimeSchedule(runs);
	}
};
EVENT_EXECUTOR(Incubator, IncubatorExecutor)

}
