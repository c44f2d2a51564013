/*
 * Fills in the debug windows for the player, the player's face, the family and the villagers.
 * Values that last are written to the profile, the child's record or the villagers' record, while
 * actions on the living character go through WithPlayer, which looks the player up at the moment
 * of use. The player page also holds a copy of the character's tuning values: SetupPlayer reads
 * it, the inputs change it and ApplyDebugParam sends it back whole. Where one choice decides what
 * other entries show, the callback ends by rebuilding the window.
 */
#include "game/debug/pages/PeoplePages.h"

#include "engine/base/Failure.h"
#include "engine/base/Text.h"
#include "game/chara/family/ChildInfo.h"
#include "game/chara/npc/NpcInfo.h"
#include "game/core/state/GameInfo.h"
#include "game/debug/pages/DebugPageUtil.h"
#include "game/event/EventManager.h"
#include "game/gimmick/GimmickManager.h"
#include "game/gimmick/schedule/CharaScheduleControllerManager.h"
#include "game/player/Player.h"
#include "game/player/PlayerInfo.h"
#include "game/player/PlayerManager.h"
#include "game/player/actionstate/Posture.h"
#include "game/ui/title/home/FurnitureInfo.h"
#include "masterdata/ActionStateIdKeys.h"
#include "masterdata/CharacterParamKeys.h"
#include "masterdata/DearParam.h"
#include "masterdata/ElapsedDayFlag.h"
#include "masterdata/EventList_Dear_Chf.h"
#include "masterdata/EyeMoveParamKeys.h"
#include "masterdata/FaceParamKeys.h"
#include "masterdata/NpcNoteParamKeys.h"
#include "masterdata/SameCharacterScheduleParamKeys.h"

#include <algorithm>

using chara::ChildInfo;
using chara::DebugCharacterParam;

namespace {

// The HP of one heart, and the number of flags that HpChange walks through.
constexpr int32_t HEART = PlayerInfo::FULL_HEART_HP, POWER_UPS = PlayerInfo::POWER_UPS;
constexpr float NPC_DISTANCE = 5; // Metres in front of the player.

GameInfo& Game() { return *GameInfo::Instance(); }
PlayerInfo& Profile() { return Game().PlayerInfo(); }
ChildInfo& Child() { return Game().ChildInfo(); }

// An entry's action that is given the player, and does nothing without one.
template <class Act>
auto WithPlayer(Act act) {
	// The action is copied into the entry, and the player is looked up on each use. So an entry
	// still works after the character has been replaced while the window was open.
	return [act](auto... args) {
		if (const auto player = debug::Player()) act(*player, args...);
	};
}

void HpChange(int32_t hp) {
	// One flag is set per full heart and the rest are cleared: at three hearts flags 0 to 2 are
	// set. The bounds keep at least the first flag set and leave the last one clear.
	const int32_t steps = Clamp(hp / HEART, 1, POWER_UPS - 1);
	for (int32_t step = 0; step < POWER_UPS; step++) Profile().SetHpFlag(step, step < steps);
	Profile().SetHp(hp);
}

// A saved game knows only the two figures that a player can choose, so any other stays out of the profile.
void CreatePlayer(chara::Player& player, int index) {
	// The first row of the table is passed over, which is why the list on the page starts out at
	// 1.
	if (index == 0) return;
	const CHARACTERPARAM::Defs id = debug::KeyAt<CHARACTERPARAM>(index);
	if (id == CHARACTERPARAM::Player_Male || id == CHARACTERPARAM::Player_Female) Profile().CharaType = id;
	// The new character takes over the place and rotation of the present one, which are read here
	// before the creation begins.
	PlayerManager::Instance()->CreatePlayer(id, player.Host().Position(), player.Host().Rotation()).Forget();
}

void CreateNPC(chara::Player& player, int index) {
	if (index == 0) return;
	const SceneObject& pose = player.Host();
	// The newcomer stands ahead of the player and shares the player's rotation, so it looks the
	// same way and shows its back.
	const Vector3 place = pose.Position() + pose.Forward() * NPC_DISTANCE;
	gimmick::GimmickManager::Instance()
		->CreateNpc(debug::KeyAt<CHARACTERPARAM>(index), place, pose.Rotation())
		.Forget();
}

// Another character in the player's place keeps its own looks.
void ReloadCustomize() {
	const auto player = debug::Player();
	// Compares the customize value of the living character with that of the figure in the profile.
	// If they differ, the new looks stay in the profile alone.
	if (player && player->Param().customize == TableAccessor::CharacterParam()->customize(Profile().CharaType))
		player->ChangeCustomize();
}

void DebugDither(chara::Player& player) { player.ChangeState(ACTIONSTATEID::CklWarpEnter); }

// Both the sign that a tour is running and the request to end it: clearing it stops the loop at
// its next frame. It belongs to no page, so a tour goes on when the window closes, and the toggle
// shows it when the window is built again.
bool isTouring = false;

// Carries the player high over a grid of places, to try loading and culling from everywhere, and then back again.
Task<> DebugWorldTour(Ref<chara::Player> player) {
	// 20 x 20 places at 30 frames each make 12,000 frames, or 200 seconds at 60 frames a second.
	// The grid runs from -997.5 to -997.5 + 19 x 105 = 997.5 on both axes, just inside the 1,050
	// limit.
	constexpr int side = 20, framesAtEach = 30;
	constexpr float spacing = 105, first = -997.5f, height = 80; // Metres. Whoever is 1,050 out is sent home.
	const Vector3 home = player->Host().Position();
	// Clears the flag however the coroutine ends, so that a later tour can start.
	const Finally ended([] { isTouring = false; });
	isTouring = true;
	player->SetOnItsFeet(false);
	// Stops early when the toggle is switched off or another character has become the player.
	for (int frame = 0; frame < side * side * framesAtEach && isTouring && debug::Player() == player; frame++) {
		const int place = frame / framesAtEach;
		// Frame 650 belongs to place 21, which is column 1 of row 1, so x and z are both -892.5.
		// The position is set anew on every frame, which holds the character there against other
		// movement.
		player->SetPos({first + spacing * float(place % side), height, first + spacing * float(place / side)});
		co_await NextFrame();
	}
	if (debug::Player() == player) player->SetPos(home); // A travel has found another place for it.
	// The character may have been destroyed during the tour, so the reference is tested before its
	// feet are given back.
	if (player) player->SetOnItsFeet(true);
}

// The season and the day, both from 1, as MMDD. A date outside the calendar changes nothing.
void SetBirthday(int32_t date) {
	// 312 gives month 2, counted from 0, and day 12. Parts that are too small are raised to the
	// first, so 0 means the first day of the first season, while a negative date is refused below.
	const int32_t month = Max(date / 100 - 1, 0), day = Max(date % 100, 1);
	if (date < 0 || month >= SEASONS || day > DAYS_IN_SEASON) return;
	Child().BirthMonth = month;
	Child().BirthDay = day;
}

}

// The player

void DebugMenuConstructorPlayer::Initialize(DebugMenuWindow& target, const DebugMenuContext& context) {
	DebugMenuWindowConstructorBase::Initialize(target, context);
	AddUpdateMethod([this] {
		// Rebuilds the window once a character appears that the values weren't read from. The
		// rebuild must go through SetupPlayer, which stores the new character; otherwise the
		// window would be rebuilt on every update.
		if (debug::Player() && debug::Player() != _dbgPlayer) RefreshWindow();
	});
}

// Without a player the old values stay and the stored reference becomes empty, so the update
// method reacts as soon as a character is there.
void DebugMenuConstructorPlayer::SetupPlayer() {
	const auto player = debug::Player();
	if (player) player->SetupDebugParam(_dbgParam);
	_dbgPlayer = player;
}

void DebugMenuConstructorPlayer::ApplyDebugParam() {
	// Sends every tuning value, not just the edited one, so the copy must have been read from the
	// character first.
	if (const auto player = debug::Player()) player->ApplyDebugParam(_dbgParam);
}

void DebugMenuConstructorPlayer::CreateWindow() {
	// Has to come before AddTuning, which shows the values that are read here.
	SetupPlayer();
	AddToggle("Ignore HP Zero", Profile().DEBUG_IgnoreBreakDown);
	// The slider moves by whole hearts, so its start is rounded down to one: if a heart were 100
	// HP, 350 would show as 300.
	AddWholeSlider("MaxHp", Profile().MaxHp() / HEART * HEART, (POWER_UPS - 1) * HEART, HEART, HpChange, HEART);
	AddWholeInput("HP", Profile().Hp(), [](int32_t hp) { Profile().SetHp(hp); });
	AddInput("BlendTime", chara::posture::BlendSeconds, [](float seconds) {
		// Zero and negative times are ignored, and the former time stays in force.
		if (seconds > 0) chara::posture::BlendSeconds = seconds;
	});
	AddTuning();
	AddChoice("Player切り替え", debug::KeyNames<CHARACTERPARAM>(), 1, WithPlayer(CreatePlayer));
	AddChoice("NPC生成", debug::KeyNames<CHARACTERPARAM>(), 1, WithPlayer(CreateNPC));
	AddChoice("ActionState変更", debug::KeyNames<ACTIONSTATEID>(), 0,
			  WithPlayer([](chara::Player& player, int i) { player.ChangeState(debug::KeyAt<ACTIONSTATEID>(i)); }));
	AddButton("OpenAllHpFlag", [] { Profile().OpenAllHpFlag(); });
	AddLooks();
	AddToggle("WorldTour", isTouring, WithPlayer([](chara::Player& player, bool isOn) {
				  if (!isOn) isTouring = false;
				  // A tour that is already running isn't started a second time. Switching off only
				  // clears the flag, and the tour itself brings the player home.
				  if (isOn && !isTouring) DebugWorldTour(&player).Forget();
			  }));
	AddButton("Dither", WithPlayer(DebugDither));
}

void DebugMenuConstructorPlayer::AddLooks() {
	constexpr struct {
		std::string_view name;
		// A pointer to the profile's member lets one loop serve all three features. The option's
		// index is stored as the type, so a count of 3 offers 0 to 2.
		int32_t PlayerInfo::* type;
		int32_t count;
	} features[] = {{"SkinType", &PlayerInfo::SkinType, PlayerInfo::SKINS},
					{"HairType", &PlayerInfo::HairType, PlayerInfo::HAIRS},
					{"EyeType", &PlayerInfo::EyeType, PlayerInfo::EYES}};
	for (const auto& [name, type, count] : features) {
		Options options;
		for (int32_t i = 0; i < count; i++) options.push_back(Format("{} {}", name, i));
		AddDropdown(name, options, Profile().*type, [type](int index) {
			// The profile is written first, because ReloadCustomize makes the character take its
			// looks from there.
			Profile().*type = index;
			ReloadCustomize();
		});
	}
}

void DebugMenuConstructorPlayer::AddTuning() {
	// As with the looks, member pointers tie each label to its value, both for showing it and for
	// storing it.
	constexpr std::pair<std::string_view, float DebugCharacterParam::*> speeds[] = {
		{"SneakSpeed", &DebugCharacterParam::_dbgSneakSpeed}, {"WalkSpeed", &DebugCharacterParam::_dbgWalkSpeed},
		{"RunSpeed", &DebugCharacterParam::_dbgRunSpeed},     {"DashSpeed", &DebugCharacterParam::_dbgDashSpeed},
		{"TurnSpeed", &DebugCharacterParam::_dbgTurnSpeed},
	};
	for (const auto& [label, field] : speeds) {
		AddInput(label, _dbgParam.*field, [this, field](float speed) {
			_dbgParam.*field = speed;
			ApplyDebugParam();
		});
	}
	AddToggle("HpCost", _dbgParam._dbgHpCostEnable, [this](bool isOn) {
		_dbgParam._dbgHpCostEnable = isOn;
		ApplyDebugParam();
	});
}

void DebugMenuConstructorPlayerFace::CreateWindow() {
	using chara::Player;
	AddChoice("Face", debug::KeyNames<FACEPARAM>(), 0,
			  WithPlayer([](Player& player, int i) { player.ChangeFace(debug::KeyAt<FACEPARAM>(i)); }));
	AddChoice("EyeMove", debug::KeyNames<EYEMOVEPARAM>(), 0,
			  WithPlayer([](Player& player, int i) { player.ChangeEyeMove(debug::KeyAt<EYEMOVEPARAM>(i)); }));
	AddChoice("StartTalk", debug::EnumNames(chara::TalkMouth::MouthNega), 0, WithPlayer([](Player& player, int i) {
				  // The mouth is chosen before the talk starts, so that the talk begins with it.
				  player.ChangeTalkMouth(chara::TalkMouth(i));
				  player.StartTalk();
			  }));
	AddButton("StopTalk", WithPlayer([](Player& player) { player.StopTalk(); }));
	AddChoice("OptionMesh", debug::EnumNames(chara::OptionMeshType::Cold), 0,
			  WithPlayer([](Player& player, int i) { player.ChangeOptionMesh(chara::OptionMeshType(i)); }));
}

// The family

void DebugMenuConstructorFamily::CreateWindow() {
	CreatePartner();
	AddButton("赤ちゃん誕生仮イベント再生", [this] {
		if (!debug::IsInPlay()) return;
		// The menu is closed before the event is queued, so that it doesn't lie over the scene.
		CloseDebugMenu();
		evet::EventManager::Instance()->AddNextEvent(EVENTLIST_DEAR_CHF::dear_fml_test_001, nullptr);
	});
	CreateChildPhase();
	// These entries appear only once the child has a name. A change of phase rebuilds the window
	// and so decides this anew.
	if (Child().IsDecideName()) CreateChildState();

	constexpr std::pair<std::string_view, ELAPSEDDAYFLAG::Defs> stages[] = {{"出産", ELAPSEDDAYFLAG::after_birth},
																			{"ハイハイ", ELAPSEDDAYFLAG::after_hihi},
																			{"あんよ歩き", ELAPSEDDAYFLAG::after_walk}};
	for (const auto& [stage, counter] : stages) {
		// The label tells the day on which the stage is complete, so a tester knows what to type.
		// Negative input is stored as 0.
		const int32_t lastDay = TableAccessor::ElapsedDayFlag()->Item(counter).target_day;
		AddWholeInput(Format("{}からの日数(完了は{})", stage, lastDay), Game().GetElapsedDayFlag(counter),
					  [counter](int32_t days) { Game().SetElapsedDayFlag(counter, Max(days, 0)); });
	}
}

void DebugMenuConstructorFamily::CreatePartner() {
	const auto dears = TableAccessor::DearParam();
	const auto spouse = std::ranges::find(*dears, Profile().ParentType, &DEARPARAM::chara_param);
	const auto name = [](const DEARPARAM& dear) { return KeyName<CHARACTERPARAM>(dear.chara_param); };
	// If no row matches the profile's partner, the list shows the first one, but the profile keeps
	// its value until something is chosen.
	AddChoice("Partner", debug::NamesOf(*dears, name), spouse == dears->end() ? 0 : int(spouse - dears->begin()),
			  [dears](int row) { Profile().ParentType = dears->Item(row).chara_param; });
}

void DebugMenuConstructorFamily::CreateChildPhase() {
	// The names must follow the order of ChildPhase, because the index is cast to it.
	const Options phases = {"結婚前",   "結婚後",     "性別決め", "名前決め（赤ちゃん誕生）",
							"ハイハイ", "あんよ歩き", "成長後",   "写真（未使用）",
							"終わり"};
	AddChoice("家族の状態", phases, int(Child().Phase()), [this](int index) {
		// Choosing the present phase again must do nothing, or the child would be removed without
		// need.
		if (ChildInfo::ChildPhase(index) == Child().Phase()) return;
		// The child goes before the phase changes, and the bed is told afterwards, when the new
		// phase can already be read.
		Child().RemoveChild();
		Child().SetPhase(ChildInfo::ChildPhase(index));
		Game().FurnitureInfo().InvokeBedChangeEvent();
		RefreshWindow();
	});
}

void DebugMenuConstructorFamily::CreateChildState() {
	// The order of the two names has to match the enum Sex, whose values are cast from and to the
	// index.
	AddChoice("性別", {"男", "女"}, int(Child().Sex()), [](int sex) {
		if (chara::Sex(sex) != Child().Sex()) Child().SetSex(chara::Sex(sex) == chara::Sex::Male);
	});
	// The reverse of SetBirthday: month 2 and day 12 show as (2 + 1) x 100 + 12 = 312.
	AddWholeInput("誕生日(月2桁日2桁)", (Child().BirthMonth + 1) * 100 + Child().BirthDay, SetBirthday);
	AddToggle("泣いている", Child().IsCring(), [](bool on) {
		if (on)
			Child().DebugForceCry();
		else
			Child().CancelCry();
	});
	AddToggle("腹が減っている", Child().IsHungry(), [](bool on) {
		if (on)
			Child().DebugForceHungry();
		else
			Child().CancelHungry();
	});
	AddToggle("今日転ぶ", Child().FallDownToday(), [](bool on) {
		if (on)
			Child().DebugForceFallDown();
		else
			Child().DebugCancelFallDownToday();
	});
}

// The villagers

void DebugMenuConstructorNpc::CreateWindow() {
	gimmick::CharaScheduleControllerManager& schedules = gimmick::GimmickManager::Instance()->CharaSchedule();
	AddChoice("SelectNpcSchedule", debug::KeyNames<SAMECHARACTERSCHEDULEPARAM>(), schedules.DevDispSameScheduleId(),
			  [&schedules](int row) { schedules.DebugDispNpcSchedule(row); });
	AddDropdown("SelectedNpcNoteParam", debug::KeyNames<NPCNOTEPARAM>(), _npcNoteIdx, [this](int index) {
		_npcNoteIdx = index;
		// The favorability below belongs to the chosen row, so it has to be read again.
		RefreshWindow();
	});
	AddInput("Favorability", Game().NpcInfo().GetFavorability(_npcNoteIdx), [this](float hearts) {
		Game().NpcInfo().SetFavorability(_npcNoteIdx, hearts);
		// Shows the value that NpcInfo holds after the change, whatever was typed.
		RefreshWindow();
	});
}
