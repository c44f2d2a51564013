/*
 * Turns sound ids into playing clips, and the player's options into mixer levels. The row of an id
 * names its group and file, and GetAudioClip finds the clip in that group's archive. From there it
 * goes to a free channel of the pool through StartSe, or to one of the two BGMControllers through
 * Start. Volumes are linear gains until SetVolume converts them to decibels. Initialize has to
 * come before the first sound, and clips can be found only once their archive has loaded.
 */
#include "game/services/sound/SoundManager.h"

#include "engine/base/Time.h"
#include "engine/sound/AudioClip.h"
#include "engine/sound/AudioMixer.h"
#include "engine/sound/AudioSource.h"
#include "engine/world/Publish.h"
#include "game/contests/TournamentManager.h"
#include "game/core/save/SaveDataManager.h"
#include "game/core/state/GameInfo.h"
#include "game/core/state/OptionInfo.h"
#include "game/masterdata/TableAccessor.h"
#include "game/services/effect/EffectManager.h"
#include "masterdata/GameParameter.h"
#include "masterdata/OptionDefaultParam.h"
#include "masterdata/SoundFile.h"

#include <cmath>
#include <cstdlib>

COMPONENT(SoundManager)

namespace {

constexpr int channelCount = 100;
// The floor for SetVolume: a gain of 0.0001 comes to just this level, and smaller ones stay on it.
constexpr float silence = -80; // decibels

const OptionInfo::OptionData& Options() { return GameInfo::Instance()->OptionInfo().Data(); }

// How loud each step of the options is.
const OPTIONDEFAULTPARAM& Gains() {
	return TableAccessor::OptionDefaultParam()->Item(OPTIONDEFAULTPARAM::DefaultSetting);
}

}

void SoundManager::Publish(Publisher& fields) { fields.Required("audioMixer", &SoundManager::_audioMixer); }

void SoundManager::OnStart() {
	// The levels depend on saved options, so they are set when the system file has been loaded.
	SaveDataManager::Instance()->OnLoadSystemFileFinished.Subscribe({this, &SoundManager::UpdateAllVolume});
}

// Loading

void SoundManager::Initialize(bool) {
	InitializeFromAssetBundleAsync().Forget();
	for (int i = 0; i < channelCount; i++) {
		// The pool only grows, so a second call would add another hundred channels.
		auto& channel = _audioSourcePool.emplace_back(new AudioSourceCtrl);
		channel->Initialize(*SceneObject::Create("Audio", &Host()), *_audioMixer, Group::SE);
	}
	_bgmCtrl.Initialize(Host(), *_audioMixer, Group::BGM);
	// Its group keeps ambience from being noted as CurrentBGM, the track that RestartBGM goes back
	// to.
	_envBgmCtrl.Initialize(Host(), *_audioMixer, Group::ENV);
}

// Loads one archive after another, each into the place of its group, where GetAudioClip looks by
// the row's type. Ambience and jingles wait for EffectManager, so IsInitialized stays false until
// that is ready too.
Task<> SoundManager::InitializeFromAssetBundleAsync() {
	co_await _archives[std::size_t(Group::BGM)].Load("sound_bgm");
	co_await _archives[std::size_t(Group::SE)].Load("sound_se");
	co_await Until([] { return EffectManager::Instance()->IsInitialized(); });
	co_await _archives[std::size_t(Group::ENV)].Load("sound_env");
	co_await _archives[std::size_t(Group::Jingle)].Load("sound_jingle");
	_isInitialized = true;
}

Ref<AudioClip> SoundManager::GetAudioClip(Id<SOUNDFILE> soundFileId) const {
	const SOUNDFILE& row = TableAccessor::SoundFile()->Item(soundFileId);
	return _archives.at(row.type).Find(row.file_name);
}

// Effects and jingles

// The world's origin is out of earshot for most of the game, so a sound without a place comes from everywhere.
AudioHandle SoundManager::PlaySe(Id<SOUNDFILE> soundFileId) {
	const AudioHandle handle = PlaySe(soundFileId, Vector3::Zero, nullptr);
	if (handle.IsValid()) handle.Source()->SetSpatialBlend(0);
	return handle;
}

AudioHandle SoundManager::PlaySe(Id<SOUNDFILE> soundFileId, Vector3 pos) { return PlaySe(soundFileId, pos, nullptr); }

AudioHandle SoundManager::PlaySe(Id<SOUNDFILE> soundFileId, Ref<SceneObject> owner) {
	return PlaySe(soundFileId, owner ? owner->Position() : Vector3::Zero, owner);
}

AudioHandle SoundManager::PlaySe(Id<SOUNDFILE> soundFileId, Vector3 pos, Ref<SceneObject> owner) {
	return StartSe(&AudioSourceCtrl::Play, soundFileId, pos, owner);
}

AudioHandle SoundManager::FadeInSe(Id<SOUNDFILE> soundFileId, Vector3 pos) {
	return FadeInSe(soundFileId, nullptr, pos);
}

AudioHandle SoundManager::FadeInSe(Id<SOUNDFILE> soundFileId, Ref<SceneObject> owner, Vector3 pos) {
	return StartSe(&AudioSourceCtrl::FadeIn, soundFileId, pos, owner);
}

AudioHandle SoundManager::PlayMoneySe(int32_t money) {
	const int32_t threshold = TableAccessor::GameParameter()->Item(GAMEPARAMETER::Money_SE_Threshold).int_param;
	// Widened to 64 bits because the absolute value of the lowest int32_t doesn't fit into 32. The
	// sign has no influence, and the threshold itself still counts as small: if it were 1000, then
	// 1000 and -1000 would play SE_027, and 1001 SE_028.
	return PlaySe(std::abs(int64_t(money)) > threshold ? SOUNDFILE::SE_028 : SOUNDFILE::SE_027);
}

// The common path of PlaySe and FadeInSe, which differ in the member function they pass as start.
// Without a clip no channel is looked for, and the handle is empty.
AudioHandle SoundManager::StartSe(StartSound start, Id<SOUNDFILE> soundFileId, Vector3 pos, Ref<SceneObject> owner) {
	const Ref<AudioClip> clip = GetAudioClip(soundFileId);
	const Ref<AudioSourceCtrl> channel = clip ? GetAudioSource() : nullptr;
	if (!channel) return {};
	const SOUNDFILE& row = TableAccessor::SoundFile()->Item(soundFileId);
	const bool isJingle = Group(row.type) == Group::Jingle;
	// Set for each sound, because a channel is used for effects and jingles in turn and would
	// otherwise stay in the group of the sound before.
	channel->ChangeGroup(*_audioMixer, isJingle ? Group::Jingle : Group::SE);
	const AudioHandle handle = (channel.Get()->*start)(soundFileId, clip, owner, pos);
	if (isJingle) StartRoutine(ChangeJingleSnapshots(channel, row.jingle_attenuation_time));
	return handle;
}

// Takes the first idle channel and never cuts off a sound, so a new one is dropped while all
// channels are busy.
Ref<AudioSourceCtrl> SoundManager::GetAudioSource() const {
	for (const auto& channel : _audioSourcePool) {
		if (!channel->IsPlaying()) return channel.get();
	}
	return nullptr;
}

// Music and ambience

AudioHandle SoundManager::Start(StartTrack start, Id<SOUNDFILE> soundFileId, BGMController& ctrl) {
	const Ref<AudioClip> clip = GetAudioClip(soundFileId);
	return clip ? (ctrl.*start)(soundFileId, clip) : AudioHandle();
}

// PlayBGM refuses a track that is playing already, so this doesn't throw it back to its beginning.
AudioHandle SoundManager::RestartBGM() { return PlayBGM(GameInfo::Instance()->CurrentBGM); }

void SoundManager::RequestFastTravel() {
	if (!GameInfo::Instance()->LockBGM) FadeOutBGM();
	FadeOutEnvBGM();
}

void SoundManager::OnLoadFinished() {
	// BGMStarter starts nothing while the music is locked, so the locked track has to be brought
	// back here.
	if (GameInfo::Instance()->LockBGM) RestartBGM();
}

// Volumes

void SoundManager::UpdateVolumeBGM() { SetVolume({"VolumeBGM", "VolumeMusic"}, Gains().volume[Options()._bgmVolume]); }

void SoundManager::UpdateVolumeSE() {
	SetVolume({"VolumeSE", "VolumeJingle", "VolumeMusicSE"}, Gains().volume_se[Options()._seVolume]);
}

void SoundManager::UpdateVolumeENV() { SetVolume({"VolumeENV"}, Gains().volume_env[Options()._envVolume]); }

void SoundManager::UpdateAllVolume() {
	UpdateVolumeBGM();
	UpdateVolumeSE();
	UpdateVolumeENV();
}

void SoundManager::SetAudioMixerVolume(int32_t type, float value) {
	if (type == 0) {
		SetVolume({"VolumeBGM", "VolumeENV"}, value);
	} else {
		SetVolume({"VolumeSE", "VolumeJingle"}, value);
	}
}

// VolumeMusic and VolumeMusicSE are left out and keep their levels. UpdateAllVolume brings the
// other four back.
void SoundManager::ChangeVolumeMusic() { SetVolume({"VolumeBGM", "VolumeSE", "VolumeJingle", "VolumeENV"}, 0); }

void SoundManager::SetVolume(std::initializer_list<std::string_view> parameters, float linear) {
	for (std::string_view parameter : parameters) _audioMixer->SetFloat(parameter, ToDecibel(linear, silence));
}

// A gain of 1 gives 0 decibels, and 0.5 about -6. Zero has no finite logarithm, so it gets dbMin
// directly, as does a negative gain.
float SoundManager::ToDecibel(float linear, float dbMin) {
	return linear > 0 ? std::max(20 * std::log10(linear), dbMin) : dbMin;
}

float SoundManager::FromDecibel(float decibel) { return std::pow(10.f, decibel / 20); }

// Goes through the same loop twice: when the jingle begins, and again when its channel has stopped
// playing. Each pass lasts for the given time, and for one frame even if that is 0.
Task<> SoundManager::ChangeJingleSnapshots(Ref<AudioSourceCtrl> source, float time) {
	const auto contests = tournament::TournamentManager::Instance();
	for (bool hasEnded : {false, true}) {
		if (hasEnded) co_await Until([&] { return !source->IsPlaying(); });
		for (float t = 0; t <= time; co_await NextFrame()) {
			t += Time::UnscaledDelta();
			// In a music contest, writing the levels would undo what ChangeVolumeMusic has
			// silenced. The continue still waits for the next frame, because that wait is the
			// loop's own step.
			if (contests && contests->Type() == TOURNAMENTTYPE::Music) continue;
			// The player may change them meanwhile.
			SetVolume({"VolumeBGM"}, Gains().volume[Options()._bgmVolume]);
			SetVolume({"VolumeSE"}, Gains().volume_se[Options()._seVolume]);
			SetVolume({"VolumeENV"}, Gains().volume_env[Options()._envVolume]);
		}
	}
}

Task<> SoundManager::TransitionToSnapshots(Snapshot from, Snapshot to, float time) {
	for (float t = 0; t <= time; co_await NextFrame()) {
		t += Time::UnscaledDelta();
		// The time is advanced before blending, so the last step reaches the end and has to be
		// capped: with a time of 1 and frames of 0.4, the shares are 0.4, 0.8 and 1.
		_audioMixer->Blend(from, to, std::min(t / time, 1.f));
	}
}
