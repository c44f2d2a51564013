// What raises the village's happiness.
#include "game/items/quest/QuestInfo.h"

#include "game/chara/CharacterBase.h"
#include "game/core/platform/AchievementManager.h"
#include "game/core/state/GameInfo.h"
#include "game/masterdata/TableAccessor.h"
#include "game/player/Player.h"
#include "game/player/PlayerInfo.h"
#include "game/player/PlayerManager.h"
#include "game/services/effect/EffectManager.h"
#include "game/services/sound/SoundManager.h"
#include "masterdata/EffectFile.h"
#include "masterdata/HappinessParam.h"
#include "masterdata/HappinessPoint.h"
#include "masterdata/SoundFile.h"
#include "masterdata/UIParam.h"

#include <algorithm>

namespace quest {

bool QuestInfo::OpenCanOpenHappiness() {
	return GameInfo::Instance()->GetEventFlag(TableAccessor::UIParam()->enable_menu_all(0));
}

// The effect is picked by the value offered, before HappinessData has dealt with it. Zero and
// losses are dropped here.
void QuestInfo::AddHappinessValue(Id<HAPPINESSPARAM> id, float value, bool playEffect) {
	if (value <= 0 || !OpenCanOpenHappiness()) return;
	if (playEffect) PlayHappiessEffect(value);
	_happinessData.at(id).AddHappinessValue(value);
}

// A value of 4.9 gives the first pair, 5 the second, 15 and more the third. In the wedding
// clothes, or with no player about, both effect and sound are left out.
void QuestInfo::PlayHappiessEffect(float value) {
	constexpr int32_t WEDDING_CLOTHES = 2;
	if (!OpenCanOpenHappiness() || GameInfo::Instance()->PlayerInfo().FashionType == WEDDING_CLOTHES) return;
	const auto [effect, sound] = value < 5    ? std::pair(EFFECTFILE::EF_STARHEADUP_01, SOUNDFILE::SE_130)
								 : value < 15 ? std::pair(EFFECTFILE::EF_STARHEADUP_02, SOUNDFILE::SE_140)
											  : std::pair(EFFECTFILE::EF_STARHEADUP_03, SOUNDFILE::SE_131);
	const auto player = PlayerManager::Instance()->Player();
	if (!player) return;
	EffectManager::Instance()->PlayEffect(effect, Cast<chara::CharacterBase>(player));
	SoundManager::Instance()->PlaySe(sound);
}

// Any sale gives a point, and each full step of money some more, up to a share of the level's limit.
int32_t QuestInfo::GetHappinessPointByMoney(int32_t money, HappinessMoneyType type) {
	if (money < 1) return 0;
	// The type doubles as an offset from Delivery, DeliveryMoney and DeliveryMax, so the enum and
	// those rows must keep the same order. A type not named here counts as a delivery.
	const int32_t way = type == HappinessMoneyType::Honesty || type == HappinessMoneyType::Shop ? int32_t(type) : 0;
	const auto& table = *TableAccessor::HappinessPoint();
	const int32_t step = table.point(HAPPINESSPOINT::DeliveryMoney + way);
	// With a step of 100 and 2 points for each, 250 gives 2 steps and 2 * 2 + 1 = 5 points. A step
	// of 0 would divide by zero, so it leaves the one point.
	const int32_t points = (step ? money / step : 0) * table.point(HAPPINESSPOINT::Delivery + way) + 1;
	const float limit = GameInfo::Instance()->QuestInfo().GetCurrentLimitHappiness();
	// The share is a percentage: a limit of 300 and a share of 1 cap those 5 points at 3. A share
	// that rounds to 0 takes even the one point.
	return std::min(points, RoundToInt(limit * 0.01f * float(table.point(HAPPINESSPOINT::DeliveryMax + way))));
}

void QuestInfo::UpdateHappinessValue(Id<HAPPINESSPARAM> id) {
	if (const auto achievements = AchievementManager::Instance()) achievements->CheckAchievement_Happiness();
	_happinessData.at(id).UpdateHappinessValue(id);
}

std::pair<float, float> QuestInfo::GetHappinessValuesCache(Id<HAPPINESSPARAM> culture) const {
	const HappinessData& data = _happinessData.at(culture);
	return {data.HapinessValueCache(), data.HapinessValueTempCache()};
}

float QuestInfo::GetCurrentLimitHappiness() const {
	return _happinessData[HAPPINESSPARAM::HappinessDefault].GetLimit(HAPPINESSPARAM::HappinessDefault);
}

}
