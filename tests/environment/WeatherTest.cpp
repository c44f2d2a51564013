/*
 * Starts the game in a chosen state, lets it run for a while and checks the sky, the falling
 * particles, the sounds and the sun. Every test builds a PlayedGame before anything else, because
 * the helpers reach the game through its global instances. Some checks follow a change at once and
 * others after a wait, and the length of a wait decides whether a transition is seen halfway or
 * finished.
 */
#include "engine/assets/Template.h"
#include "engine/base/Owned.h"
#include "engine/canvas/Image.h"
#include "engine/picture/Atmosphere.h"
#include "engine/picture/Light.h"
#include "engine/picture/Particles.h"
#include "engine/sound/AudioSource.h"
#include "engine/world/World.h"
#include "game/core/state/GameInfo.h"
#include "game/environment/EnvironmentManager.h"
#include "game/environment/EnvironmentParam.h"
#include "game/environment/lighting/EnvironmentLightingBehaviour.h"
#include "game/environment/lighting/EnvironmentPauseLighting.h"
#include "game/environment/lighting/SunLightControl.h"
#include "game/environment/weather/ClimateAreaChecker.h"
#include "game/environment/weather/LocalAreaChecker.h"
#include "game/environment/weather/WeatherController.h"
#include "game/field/PartMapManager.h"
#include "game/masterdata/TableAccessor.h"
#include "game/player/Player.h"
#include "game/player/PlayerInfo.h"
#include "game/player/PlayerManager.h"
#include "game/player/RayCastController.h"
#include "masterdata/SoundFile.h"
#include "masterdata/WeatherProbability.h"
#include "tests/Patched.h"
#include "tests/PlayedGame.h"

#include <gtest/gtest.h>

#include <set>

using env::WeatherController;

namespace {

GameInfo& Game() { return *GameInfo::Instance(); }
EnvironmentManager& Environment() { return *EnvironmentManager::Instance(); }
const EnvironmentParam& Sky() { return Environment().EnvironmentParam(); }

// Gives zero for an emitter that isn't in the group as well as for one without particles, so a
// misspelt kind reads as zero too.
int Falling(std::string_view kind) {
	const Ref<SceneObject> emitter = EnvironmentLightingBehaviour::Instance()->EffectGroup->Find(kind);
	return emitter ? emitter->Get<ParticleSystem>()->Count() : 0;
}

// The tunes and the ambience.
std::set<std::string> Heard() {
	std::set<std::string> heard;
	for (const Ref<AudioSource>& source : World::FindAll<AudioSource>()) {
		// One-shot sounds are left out because the tests compare the whole set. Two sources with
		// the same clip count once.
		if (source->IsPlaying() && source->Loop()) heard.insert(source->Clip()->Name());
	}
	return heard;
}

void Travel(PlayedGame& game, FASTTRAVEL::Defs to) {
	PartMapManager::Instance()->RequestFastTravel(to);
	game.WaitUntil("the player arrives", [] { return !PartMapManager::Instance()->IsRunning(); });
	game.Seconds(0.5f);
}

}

TEST(Forecast, AFixedWeatherArrivesOnItsDayAcrossTheSeasonsEnd) {
	PlayedGame game;
	// With seasons of 28 days, four days after the 21st still lie in the old season and eight days
	// after it in the next, so the range covers both sides of the turn.
	for (int ahead = 4; ahead <= 8; ahead++) {
		Game().Initialize();
		Game().SetDate(3, 21);
		Game().RegisterFixedWeather(ahead, AREATYPE::Default, WEATHERID::Starbloom);
		for (int day = 1; day <= 10; day++) {
			Environment().TimeSchedule().BecomeNextDay();
			Environment().Weather().DecideTodayWeather();
			// Comparing two truths catches a Starbloom on a wrong day as well as one missing on
			// its own.
			EXPECT_EQ(Environment().Weather().GetWeatherId() == WEATHERID::Starbloom, day == ahead)
				<< ahead << " " << day;
		}
	}
}

TEST(Forecast, NeverRollsASecondStormIntoItself) {
	PlayedGame game;
	const auto& odds = TableAccessor::WeatherProbability()->Item(WEATHERPROBABILITY::Sunny_Only).WeatherProbability[0];
	const Patched neverFair(odds.sunny, 0);
	const Patched alwaysBad(odds.bad, 101);
	std::string days;
	for (int day = 0; day < 11; day++) {
		Environment().Weather().DecideTodayWeather();
		days += Game().GetWeather(AREATYPE::Default, 3) == WEATHERID::BadWeather ? '!' : '.';
	}
	// Storms fall on rounds 0, 5 and 10 with four other days between them, although the patched
	// odds leave nothing for sun. Eleven rounds are just enough to see the third.
	EXPECT_EQ(days, "!....!....!");
}

TEST(Weather, RainEndsBeforeSnowBegins) {
	PlayedGame game(FieldStart::Parse("Rainy"));
	game.Seconds(0.5f);
	Environment().Weather().ChangeWeather(WEATHERPARAM::Snow_01, 2);
	game.Seconds(0.5f);
	// The change lasts two seconds and gives one to each weather: rain goes from 1 to 0 in the
	// first, snow from 0 to 1 in the second. So after 0.5 seconds rain is half gone, and after 1.5
	// seconds snow is half there.
	EXPECT_NEAR(Sky()._weatherRain, 0.5f, 0.05f);
	EXPECT_EQ(Sky()._weatherSnow, 0);
	game.Seconds(1);
	EXPECT_EQ(Sky()._weatherRain, 0);
	EXPECT_NEAR(Sky()._weatherSnow, 0.5f, 0.05f);
	game.Seconds(0.6f);
	EXPECT_FALSE(Environment().Weather().IsChanging());
}

TEST(Weather, ChangesAtTheWallThatThePlayerFaces) {
	PlayedGame game(FieldStart{});
	env::ClimateAreaChecker& climate = Environment().ClimateAreaChecker();
	SceneObject& player = *PlayerManager::Instance()->PlayerObject();
	// Cleared before the checker starts, so that a later Default comes from the wall and not from
	// the beginning.
	Game().PlayerInfo().CurSubArea = SUBAREATYPE::None;
	climate.Initialize(&player);
	const Owned<Template> border(Template::Parse(R"(
		Object 'Border' {
			layer = 'AreaWall',
			BoxCollider { trigger = true, size = {4, 4, 0.2} },
			ClimateAreaWall { subArea = 'Default' },
		})",
												 "border"));
	const Ref<SceneObject> wall = border->Roots().front()->Copy();

	chara::RayCastController probe;
	probe.Initialize(&player);
	// Out of reach comes first, since nothing in the loop clears the area again. The box is 0.2
	// thick, so its near side stands at 2.2 and then at 1.8 from the player, and the reach has to
	// end between the two.
	for (const bool isInReach : {false, true}) {
		wall->SetPosition(player.Position() + player.Forward() * (isInReach ? 1.9f : 2.3f));
		wall->SetRotation(player.Rotation());
		probe.OnFixedUpdate();
		game.Seconds(0.5f);
		EXPECT_EQ(climate.CurSubArea() == SUBAREATYPE::Default, isInReach);
	}
}

TEST(Weather, StaysOutsideAndIsThereAgainAtTheDoor) {
	PlayedGame game(FieldStart::Parse("BadWeather"));
	game.Seconds(0.5f);
	EXPECT_GT(Falling("Storm"), 100);

	Travel(game, FASTTRAVEL::Ft_my_room_01);
	EXPECT_EQ(Falling("Storm"), 0);
	// Indoors the current weather reads Sunny while the storm parameter stays at 1, so neither can
	// stand in for the other.
	EXPECT_EQ(Environment().Weather().CurrentWeather(), WEATHERID::Sunny);
	EXPECT_EQ(Sky()._weatherStorm, 1); // the room is dark enough for its lamps
	EXPECT_EQ(Sky()._windSpeed, 0);

	Travel(game, FASTTRAVEL::Ft_my_house_01);
	EXPECT_GT(Falling("Storm"), 100);
	EXPECT_EQ(Environment().Weather().CurrentWeather(), WEATHERID::BadWeather);
}

TEST(Weather, EachSeasonHasItsSightsAndEachPlaceItsMusic) {
	PlayedGame game(FieldStart::Parse("Autumn"));
	const auto heard = [] { return Environment().LocalAreaChecker().SoundArea(); };
	game.Seconds(3);
	EXPECT_GT(Falling("Leaves"), 0);
	EXPECT_EQ(Falling("Petals"), 0);
	EXPECT_EQ(heard(), LOCALAREAPARAM::Autumn);
	EXPECT_EQ(Game().CurrentBGM, SOUNDFILE::BGM_005);

	const std::pair<Vector3, LOCALAREAPARAM::Defs> places[] = {{{-8, 7.1f, -52}, LOCALAREAPARAM::Mt_Autumn},
															   {{27, 7.1f, -52}, LOCALAREAPARAM::God_fountain_Autumn},
															   {{-44, 2.1f, 0}, LOCALAREAPARAM::Village},
															   {{40, 2.1f, 0}, LOCALAREAPARAM::Autumn}};
	for (const auto& [place, area] : places) {
		PlayerManager::Instance()->Player()->SetPos(place);
		game.Seconds(2.5f);
		EXPECT_EQ(heard(), area);
	}
	const auto sign = [] { return PlayedGame::Find("DayClock/Part").Get<Image>()->GetSprite(); };
	const auto ofTheDay = sign();
	Environment().TimeSchedule().SetCurrentTime(19, 0);
	// No frame passes between setting the clock and this check, so the tune and the sign have to
	// change within the call.
	EXPECT_EQ(Game().CurrentBGM, SOUNDFILE::BGM_007);
	EXPECT_NE(sign(), ofTheDay);
	Environment().TimeSchedule().SetCurrentTime(12, 0); // a scene has only borrowed the night
	EXPECT_EQ(Game().CurrentBGM, SOUNDFILE::BGM_005);
	EXPECT_EQ(sign(), ofTheDay);
}

TEST(Weather, RoomsHaveTheirTunesAndWaterIsHeardBesideIt) {
	using Sounds = std::set<std::string>;
	PlayedGame game(FieldStart::Parse("Summer"));
	const std::pair<FASTTRAVEL::Defs, Sounds> places[] = {
		{FASTTRAVEL::Ft_room_06, {"shop"}},
		{FASTTRAVEL::Ft_house_04, {"summer", "cicadas", "shore"}},
		{FASTTRAVEL::Ft_room_04, {"home"}},
		{FASTTRAVEL::Ft_my_house_01, {"summer", "cicadas"}},
	};
	for (const auto& [point, expected] : places) {
		PartMapManager::Instance()->RequestFastTravel(point);
		game.WaitUntil("the player has arrived", [] { return !PartMapManager::Instance()->IsRunning(); });
		// Exact sets are compared, so the loops of the last place need time to stop.
		game.Seconds(6);
		EXPECT_EQ(Heard(), expected);
	}
}

TEST(Weather, NoOtherTuneComesBetweenTheFieldAndARoom) {
	using Sounds = std::set<std::string>;
	PlayedGame game(FieldStart::Parse("Autumn"));
	game.Seconds(5);
	EXPECT_EQ(Heard(), (Sounds{"autumn", "wind"}));
	Travel(game, FASTTRAVEL::Ft_my_room_01);
	// Half a second after the arrival the field's loops still play beside the room's. Any further
	// name in the set would be a tune that slipped in between.
	EXPECT_EQ(Heard(), (Sounds{"autumn", "wind", "home"}));
}

TEST(Light, TheSunGoesFromEastToWestAndAlwaysLightsTheFronts) {
	PlayedGame game(FieldStart::Parse("6:00"));
	const auto sunAt = [&](int hour) {
		Environment().TimeSchedule().SetCurrentTime(hour, 0);
		game.Frames(1);
		// Forward is the way the light shines, so the negated vector points to where it comes
		// from. Negative x is the morning side.
		return -EnvironmentLightingBehaviour::Instance()->SunLightCtrl()->Host().Forward();
	};
	EXPECT_LT(sunAt(7).x, -0.4f);
	EXPECT_GT(sunAt(17).x, 0.4f);
	for (int hour = 0; hour < 24; hour++) {
		const Vector3 towardsLight = sunAt(hour);
		EXPECT_GT(towardsLight.y, 0.25f) << hour;
		EXPECT_GT(towardsLight.z, 0.3f) << hour;
		EXPECT_GT(Atmosphere::Current().ambientSky.b, 0.5f) << hour;
	}
}

TEST(Light, ARoomsLightDoesntDriftWhileNoClockDrawsTheSun) {
	PlayedGame game(FieldStart::Parse("Ft_my_room_01,12:00"));
	const Light& sun = *EnvironmentLightingBehaviour::Instance()->SunLightCtrl()->SunLight();
	// A copy, because sun is a reference and would otherwise be compared with itself.
	const Color before = sun.color;
	Environment().TimeSchedule().GoTitle(); // it lets go of the sun
	game.Frames(20);
	EXPECT_EQ(sun.color, before);
}

TEST(Light, AStudiosLightLeavesTheAirAsItWas) {
	PlayedGame game(FieldStart::Parse("12:00,Rainy"));
	game.Seconds(1);
	const Ref<env::EnvironmentPauseLighting> lighting = env::EnvironmentPauseLighting::Instance();
	const Atmosphere before = Atmosphere::Current();
	// Set twice, because a second call that saved the studio's own light as the one to restore
	// would make the reset below bring back the wrong colours.
	for (int time = 0; time < 2; time++) lighting->SetPauseLighting(env::EnvironmentPauseLighting::Type::ModelView);
	game.Frames(2);
	EXPECT_NE(Atmosphere::Current().ambientSky, before.ambientSky);
	EXPECT_EQ(Atmosphere::Current().fogDensity, before.fogDensity);
	lighting->ResetPauseLighting();
	EXPECT_EQ(Atmosphere::Current().ambientSky, before.ambientSky);
	EXPECT_EQ(Atmosphere::Current().ambientGround, before.ambientGround);
}
