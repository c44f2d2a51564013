/*
 * Plays clips through an engine that is stepped by hand and checks playing state, position, mixer
 * volume and the current listener. Most tests share a fixture with one source and one short clip,
 * where time passes only by calls to Frames, so positions can be compared exactly or nearly so.
 * The speaker test builds its own engine with a window and waits in real time instead. The last
 * test compares the sound table with the clips found among the assets.
 */
#include "engine/Engine.h"
#include "engine/assets/Assets.h"
#include "engine/base/Time.h"
#include "engine/sound/AudioListener.h"
#include "engine/sound/AudioSource.h"
#include "engine/world/SceneObject.h"
#include "game/masterdata/TableAccessor.h"
#include "masterdata/SoundFile.h"

#include <gtest/gtest.h>

#include <chrono>
#include <cstdlib>
#include <set>
#include <stdexcept>
#include <thread>

namespace {

class SoundTest : public testing::Test {
protected:
	SoundTest() { source->SetClip(clip); }

	// Each frame lasts 0.1 s. The first one after Play only starts the sound, so n frames bring it
	// to (n - 1) * 0.1 s: six frames give 0.5.
	void Frames(int count) {
		for (int i = 0; i < count; i++) engine.Frame(0.1f);
	}

	// Declared first, so the engine exists before the object and clip are made and is destroyed
	// after their references.
	Engine engine{{}};
	Ref<SceneObject> object = SceneObject::Create("Radio");
	Ref<AudioSource> source = object->Add<AudioSource>();
	Ref<AudioClip> clip = Assets::LoadNow<AudioClip>("Assets/sounds/se/whistle_start.wav"); // 0.6 s
};

TEST_F(SoundTest, PlaysAClipToItsEndAlsoWhileTheGameStandsStill) {
	EXPECT_EQ(clip->Name(), "whistle_start");
	EXPECT_NEAR(clip->Length(), 0.6f, 0.01f);
	EXPECT_FALSE(source->IsPlaying());

	// Stops the game's time; the sound is expected to go on regardless.
	Time::SetScale(0);
	source->Play();
	EXPECT_TRUE(source->IsPlaying());
	Frames(6);
	EXPECT_TRUE(source->IsPlaying());
	EXPECT_NEAR(source->Time(), 0.5f, 1e-4f);
	// Would reach 0.7 s, past the clip's 0.6, so the source stops and its position returns to 0.
	Frames(2);
	EXPECT_FALSE(source->IsPlaying());
	EXPECT_EQ(source->Time(), 0);
	EXPECT_EQ(source->Clip(), clip);
}

TEST_F(SoundTest, StartsWhereItWasPausedOrSet) {
	source->Play();
	Frames(4);
	source->Pause();
	// Longer than the whole clip, to show that a pause holds the position.
	Frames(20);
	EXPECT_FALSE(source->IsPlaying());
	EXPECT_NEAR(source->Time(), 0.3f, 1e-4f);
	source->Play();
	Frames(2);
	EXPECT_NEAR(source->Time(), 0.4f, 1e-4f);
	source->Play(); // while it plays: anew
	Frames(1);
	EXPECT_EQ(source->Time(), 0);
	source->Stop();
	source->SetTime(0.2f);
	source->Play();
	Frames(2);
	EXPECT_NEAR(source->Time(), 0.3f, 1e-4f);
}

TEST_F(SoundTest, ALoopEndsWhenItIsToldTo) {
	source->SetLoop(true);
	source->SetPitch(2);
	source->Play();
	// At pitch 2 a frame covers 0.2 s of the clip, so this goes round many times. Once the loop is
	// off, four frames cover 0.8 s, enough to reach the end from anywhere.
	Frames(50);
	EXPECT_TRUE(source->IsPlaying());
	EXPECT_LT(source->Time(), clip->Length());
	source->SetLoop(false);
	Frames(4);
	EXPECT_FALSE(source->IsPlaying());
}

TEST_F(SoundTest, StopsWithWhatItPlaysOrCarriesIt) {
	// Starts the clip afresh, applies the change while it plays and tells whether it is silent a
	// frame later. Since each call sets the same clip again, the case that releases it comes last.
	auto stops = [&](auto change) {
		source->SetClip(clip);
		source->Play();
		Frames(2);
		change();
		Frames(1);
		return !source->IsPlaying();
	};
	const auto turnOffAndOn = [&] {
		object->SetActive(false);
		object->SetActive(true);
	};
	EXPECT_TRUE(stops([&] { source->SetClip(nullptr); }));
	source->SetPlayOnAwake(false);
	EXPECT_TRUE(stops(turnOffAndOn));
	source->SetPlayOnAwake(true);
	// Here the source does stop, but playing on awake starts it again when the object is turned
	// back on.
	EXPECT_FALSE(stops(turnOffAndOn));
	EXPECT_TRUE(stops([&] { Assets::Release(clip); }));
}

TEST_F(SoundTest, MixerGroupsAreSetInDecibels) {
	auto mixer = Assets::LoadNow<AudioMixer>("Assets/sounds/Mixer.asset");
	Ref<AudioMixerGroup> group = mixer->FindGroup("BGM");
	ASSERT_TRUE(group);
	EXPECT_FALSE(mixer->FindGroup("Bgm"));
	EXPECT_EQ(group->Gain(), 1);
	mixer->SetFloat("VolumeBGM", -20);
	// Gain is 10^(dB / 20), so -20 dB gives 0.1.
	EXPECT_NEAR(group->Gain(), 0.1f, 1e-6f);
	EXPECT_EQ(mixer->FindGroup("SE")->Gain(), 1);
	// A quarter of the way from 0 to -80 is -20. VolumeSE is named on one side only and keeps its
	// 0.
	mixer->Blend({{"VolumeBGM", 0}, {"VolumeSE", -9}}, {{"VolumeBGM", -80}}, 0.25f);
	EXPECT_EQ(mixer->GetFloat("VolumeBGM"), -20);
	EXPECT_EQ(mixer->GetFloat("VolumeSE"), 0);
	mixer->SetFloat("VolumeBGM", -80);
	// The formula would give 0.0001, but -80 dB counts as full silence.
	EXPECT_EQ(group->Gain(), 0);
	EXPECT_THROW(mixer->SetFloat("VolumeBgm", 0), std::out_of_range);
}

TEST_F(SoundTest, TheListenerEnabledLastHears) {
	Ref<AudioListener> first = object->Add<AudioListener>();
	Ref<AudioListener> second = SceneObject::Create("Camera")->Add<AudioListener>();
	EXPECT_EQ(AudioListener::Current(), second);
	second->SetEnabled(false);
	EXPECT_EQ(AudioListener::Current(), first);
	object->DestroyNow();
	EXPECT_FALSE(AudioListener::Current());
}

// A card without a loudspeaker: it plays in real time.
TEST(SpeakerTest, TheSoundCardRestsWhileTheGameIsPaused) {
	// OpenAL Soft reads this when it opens its device, so it must be set before the engine is
	// made.
	setenv("ALSOFT_DRIVERS", "null", 1);
	Engine engine{{.window = true, .width = 64, .height = 64}};
	Ref<AudioSource> source = SceneObject::Create("Radio")->Add<AudioSource>();
	source->SetClip(Assets::LoadNow<AudioClip>("Assets/sounds/bgm/home.wav"));
	source->Play();
	// Sleeps about 0.2 s in all, because the device moves on by real time and not by the length
	// given to Frame.
	auto hearsMore = [&] {
		const float before = source->Time();
		for (int i = 0; i < 20; i++) {
			std::this_thread::sleep_for(std::chrono::milliseconds(10));
			engine.Frame(0.01f);
		}
		return source->Time() > before;
	};
	EXPECT_TRUE(hearsMore());
	Engine::PauseNotice()(true);
	EXPECT_FALSE(hearsMore());
	Engine::PauseNotice()(false);
	EXPECT_TRUE(hearsMore());
}

TEST_F(SoundTest, EverySoundIdHasItsClipAndEveryClipItsId) {
	Ref<TableAccessor> tables = object->Add<TableAccessor>();
	tables->Load(TableAccessor::LoadType::AssetAddress);
	std::set<std::string> wanted[4], clips[4]; // by group
	for (std::uint32_t uid : TableAccessor::SoundFile()->GetEnumerator()) {
		const SOUNDFILE& row = TableAccessor::SoundFile()->Item(uid);
		if (uid != SOUNDFILE::NONE) wanted[row.type].emplace(row.file_name);
	}
	// The order must match the numbers in row.type, which index the sets above.
	const char* labels[] = {"sound_bgm", "sound_env", "sound_se", "sound_jingle"};
	for (int group = 0; group < 4; group++) {
		for (const std::string& key : Assets::KeysOf(labels[group])) {
			Ref<AudioClip> sound = Assets::LoadNow<AudioClip>(key);
			ASSERT_TRUE(sound) << key;
			EXPECT_TRUE(clips[group].insert(sound->Name()).second) << "two clips are called " << sound->Name();
		}
		// Compares both ways: a row without a clip fails as much as a clip without a row.
		EXPECT_EQ(clips[group], wanted[group]);
	}
}

}
