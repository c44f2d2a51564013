/*
 * Plays music, effects and sounds bound to a place, and reads the outcome from the audio sources
 * and the mixer. Most tests run in a started game and move time with Play, in frames of a tenth of
 * a second. The fades that are checked halfway last two seconds, so a volume of 0.5 after one
 * second shows a fade that is on its course. The last test sets up an engine of its own over a
 * content folder that it writes itself.
 */
#include "game/services/sound/SoundManager.h"

#include "engine/assets/Assets.h"
#include "engine/assets/Template.h"
#include "engine/base/Log.h"
#include "engine/base/Owned.h"
#include "engine/base/Time.h"
#include "engine/sound/AudioMixer.h"
#include "engine/sound/AudioSource.h"
#include "engine/world/Scene.h"
#include "game/core/state/GameInfo.h"
#include "game/core/state/OptionInfo.h"
#include "game/services/sound/SoundTriggerArea.h"
#include "masterdata/SoundFile.h"
#include "tests/TestFolder.h"
#include "tests/services/StartedGame.h"

#include <gmock/gmock.h>

#include <filesystem>
#include <fstream>

using testing::HasSubstr;

namespace {

class SoundManagerTest : public StartedGame {
protected:
	// StartedGame's constructor has finished by now, so the start itself still ran at the normal
	// scale. With a scale of 0, a fade that went by scaled time would stand still and fail the
	// tests.
	SoundManagerTest() { Time::SetScale(0); } // sounds don't mind

	// How loud a clip plays; -1 when it doesn't.
	static float VolumeOf(std::string_view clip) {
		// Takes the first playing source with that clip. While two sources play the same clip, the
		// result stands for either of them.
		for (const auto& source : World::FindAll<AudioSource>()) {
			if (source->IsPlaying() && source->Clip()->Name() == clip) return source->Volume();
		}
		return -1;
	}
	static float Decibels(std::string_view parameter) {
		return Assets::LoadNow<AudioMixer>("Assets/sounds/Mixer.asset")->GetFloat(parameter);
	}

	Ref<SoundManager> sound = SoundManager::Instance();
};

} // namespace

TEST_F(SoundManagerTest, MusicCrossFadesThroughASceneChangeWhileTheGameStandsStill) {
	sound->PlayBGM(SOUNDFILE::BGM_003);
	// Nothing played before, so the music has no fade: one second into a fade of two it would
	// stand at 0.5 and not at 1.
	Play(1);
	EXPECT_EQ(VolumeOf("spring"), 1);

	Scene::Load("Assets/Scenes/samples/MusicSample.lua").Forget(); // has music of its own
	// Stops in the very frame in which the new clip starts, as a volume of 0 is no longer below
	// zero. The ten frames of Play(1) are therefore counted from the start of the fade, and both
	// clips meet at 0.5.
	for (int frames = 0; VolumeOf("title") < 0 && frames < 100; frames++) engine.Frame(0.1f);
	EXPECT_EQ(VolumeOf("title"), 0); // from its first moment on
	Play(1);
	EXPECT_NEAR(VolumeOf("spring"), 0.5f, 1e-4f);
	EXPECT_NEAR(VolumeOf("title"), 0.5f, 1e-4f);
	Play(1);
	EXPECT_EQ(VolumeOf("spring"), -1);
	EXPECT_EQ(VolumeOf("title"), 1);
	EXPECT_EQ(GameInfo::Instance()->CurrentBGM, SOUNDFILE::BGM_010);

	// Asking for the music that is on gives an invalid handle and must not start a fade, which the
	// 30 seconds after it would bring to light.
	EXPECT_FALSE(sound->PlayBGM(SOUNDFILE::BGM_010).IsValid()); // it goes on
	Play(30);
	EXPECT_EQ(VolumeOf("title"), 1);
}

TEST_F(SoundManagerTest, TheLastOfManyQuickChangesOfMusicStays) {
	// Each track gets 0.3 seconds, far less than a fade takes, so several are still rising or
	// falling when the next one comes.
	for (int32_t track = SOUNDFILE::BGM_003; track <= int32_t(SOUNDFILE::BGM_009); track++) {
		EXPECT_TRUE(sound->FadeInBGM(track).IsValid());
		Play(0.3f);
	}
	Play(5);
	EXPECT_EQ(VolumeOf("village"), 1);
	for (const char* other : {"spring", "summer", "autumn", "winter", "night", "rainy_day"})
		EXPECT_EQ(VolumeOf(other), -1) << other;

	sound->FadeInBGM(SOUNDFILE::BGM_003);
	Play(1);
	// One second in, the track is still rising. Neither that fade nor the stop may reach the same
	// track once it is started again, or it would end up silent.
	sound->StopBGM(); // while it rises
	sound->PlayBGM(SOUNDFILE::BGM_003);
	Play(5);
	EXPECT_EQ(VolumeOf("spring"), 1);
}

TEST_F(SoundManagerTest, AnOldHandleLeavesTheNextSoundOfItsChannelInPeace) {
	// Two handles to one sound, so that StopSe and FadeOutSe can each be tried with a handle that
	// has gone stale.
	AudioHandle old = sound->PlaySe(SOUNDFILE::SE_070), copy = old;
	Play(5);
	// Five seconds later the handle still counts as valid. It loses that once its channel has gone
	// to another sound, as the check further down shows.
	EXPECT_TRUE(old.IsValid());
	AudioHandle next = sound->PlaySe(SOUNDFILE::SE_058); // goes on until it is stopped
	// Without a shared channel the rest would prove nothing, hence an assertion that ends the
	// test.
	ASSERT_EQ(next.Source(), old.Source());
	sound->StopSe(old);
	sound->FadeOutSe(copy);
	Play(5);
	EXPECT_EQ(VolumeOf("cooking"), 1);
	EXPECT_FALSE(old.IsValid());

	sound->FadeOutSe(next);
	Play(1);
	EXPECT_NEAR(VolumeOf("cooking"), 0.5f, 1e-4f);
	// One frame more than the two seconds of the fade.
	Play(1.1f);
	EXPECT_EQ(VolumeOf("cooking"), -1);
	EXPECT_TRUE(next.IsValid());
}

TEST_F(SoundManagerTest, AHundredSoundsPlayAtOnceEachAtItsPlace) {
	Ref<SceneObject> owner = SceneObject::Create("Mill");
	owner->SetPosition({3, 0, 4});
	std::vector<AudioHandle> handles;
	// No frame runs in between, so none of the sounds can end, and a hundred of them take up every
	// channel. The next PlaySe has to come back with an invalid handle.
	for (int i = 0; i < 100; i++) handles.push_back(sound->PlaySe(SOUNDFILE::SE_020, owner));
	EXPECT_EQ(handles[99].Source()->Host().Position(), owner->Position());
	EXPECT_FALSE(sound->PlaySe(SOUNDFILE::SE_070).IsValid());
	// Read before the stop, to compare it with the source of the next sound: that one must get the
	// freed channel and its own position, not the mill's.
	const Ref<AudioSource> freed = handles[40].Source();
	sound->StopSe(handles[40]);
	EXPECT_EQ(sound->PlaySe(SOUNDFILE::SE_070, Vector3{1, 2, 3}).Source(), freed);
	EXPECT_EQ(freed->Host().Position(), Vector3(1, 2, 3));
}

TEST_F(SoundManagerTest, ASoundThatIsGivenNoPlaceIsHeardEverywhere) {
	// A blend of 1 makes a sound depend on where it is, and 0 makes it equally loud everywhere.
	EXPECT_EQ(sound->PlaySe(SOUNDFILE::SE_080, Vector3{50, 2, 0}).Source()->SpatialBlend(), 1);
	EXPECT_EQ(sound->PlaySe(SOUNDFILE::SE_080).Source()->SpatialBlend(), 0);
}

TEST_F(SoundManagerTest, VolumesFollowTheOptionsAndJinglesKeepThem) {
	OptionInfo& options = GameInfo::Instance()->OptionInfo();
	OptionInfo::OptionData data = options.Data();
	// Options go from 0 to 14, and the share is squared: 7 / 14 is 0.5, squared 0.25, and 20 *
	// log10(0.25) is -12.04 dB. In the same way 14 gives 0 dB, while 0 is set to -80.
	data._bgmVolume = 7; // a quarter as strong
	data._seVolume = 14;
	data._envVolume = 0;
	options.SetData(data);
	sound->UpdateAllVolume();
	for (const char* music : {"VolumeBGM", "VolumeMusic"}) EXPECT_NEAR(Decibels(music), -12.04f, 0.01f);
	for (const char* effects : {"VolumeSE", "VolumeJingle", "VolumeMusicSE"}) EXPECT_EQ(Decibels(effects), 0);
	EXPECT_EQ(Decibels("VolumeENV"), -80);

	// Turns the music down past the options, which still say 7. Starting a jingle has to bring it
	// back to the -12.04 dB of the options.
	sound->SetAudioMixerVolume(0, 0);
	EXPECT_EQ(Decibels("VolumeBGM"), -80);
	const AudioHandle jingle = sound->PlaySe(SOUNDFILE::ME_001);
	EXPECT_EQ(jingle.Source()->Output()->Name(), "Jingle");
	EXPECT_NEAR(Decibels("VolumeBGM"), -12.04f, 0.01f);

	// Changed while the jingle plays. Once it has ended, the music must follow the option as it is
	// now, not as it was when the jingle began.
	data._bgmVolume = 0;
	options.SetData(data);
	sound->UpdateAllVolume();
	while (jingle.Source()->IsPlaying()) Play(1);
	Play(5);
	EXPECT_EQ(Decibels("VolumeBGM"), -80);

	// One above the highest step, which has to end in an exception and not in a volume above 0 dB.
	data._bgmVolume = 15;
	options.SetData(data);
	EXPECT_THROW(sound->UpdateVolumeBGM(), std::exception);
}

TEST_F(SoundManagerTest, APlaceSoundsWhileOneIsThere) {
	// Owns the parsed template, while the test works with a copy of its first root.
	std::unique_ptr<Template, ObjectDeleter> river(Template::Parse(
		"Object 'River' { SoundTriggerArea { soundFileId = 'ENV_008' }, Object 'Bend' { position = {5, 0, 0} } }",
		"river.lua"));
	Ref<SceneObject> place = river->Roots()[0]->Copy();
	auto area = place->Get<SoundTriggerArea>();
	area->StartSound();
	Play(2.1f);
	EXPECT_EQ(VolumeOf("river"), 1);
	// Fades the running sound out and starts it anew. After one second both sources stand near
	// 0.5, so it doesn't matter which of them VolumeOf finds.
	area->OnWeatherChanged();
	Play(1);
	EXPECT_NEAR(VolumeOf("river"), 0.5f, 0.01f); // of both
	Play(1.2f);
	EXPECT_EQ(VolumeOf("river"), 1);
	// Switching the place off fades its sound out as well, so it takes two seconds until nothing
	// plays.
	place->SetActive(false);
	Play(2.1f);
	EXPECT_EQ(VolumeOf("river"), -1);
}

// A damaged file, and a second clip of the same name.
TEST(LabelledAssetsTest, WhatCantBeLoadedIsLoggedAndLeftOut) {
	namespace fs = std::filesystem;
	const fs::path content = fs::path(TestFolder()) / "noisy-content";
	fs::create_directories(content / "noises/more");
	std::ofstream(content / "labels.lua") << "Label 'noises' 'noises'";
	std::ofstream(content / "noises/broken.ogg") << "no sound at all";
	// A real clip from the folder beside the running test program, found through the link that
	// Linux keeps to it.
	const fs::path whistle = fs::read_symlink("/proc/self/exe").parent_path() / "packed/sounds/se/whistle_start.ogg";
	fs::copy_file(whistle, content / "noises/whistle.ogg");
	// Clips are found by file name without folder or extension, so this is a second "whistle".
	// Copying throws if the target exists, so the folder has to be empty beforehand.
	fs::copy_file(whistle, content / "noises/more/whistle.ogg");

	Engine engine{{.contentFolder = content}};
	LogRecorder log;
	LabelledAssets<AudioClip> noises;
	Task<> loading = noises.Load("noises");
	// Frames of no length: loading moves on while no time passes.
	for (int frames = 0; frames < 10; frames++) engine.Frame(0);
	EXPECT_TRUE(loading.IsDone());
	EXPECT_TRUE(noises.Find("whistle"));
	EXPECT_FALSE(noises.Find("broken"));
	// One error for the damaged file and one for the second whistle. The name itself can still be
	// found.
	EXPECT_EQ(log.ErrorCount(), 2);
	EXPECT_THAT(log.Text(), HasSubstr("noises/broken"));
}
