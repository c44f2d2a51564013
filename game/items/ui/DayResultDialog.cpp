/*
 * Shows the windows with a night's results: the common base opens, runs and closes the window, and
 * each derived dialog fills it through ViewSettings. Open calls ViewSettings before the window
 * comes in, so the rows and the choice of stars are ready when OnIdle starts the effect and
 * measures the list. OK, by touch or pad, stops the stars and sends the window out. OnUpdate must
 * keep running after that, because IsClose stays false until EndStars has removed the effect.
 */
#include "game/items/ui/DayResultDialog.h"

#include "engine/canvas/Image.h"
#include "engine/canvas/RectTransform.h"
#include "engine/canvas/ScrollBar.h"
#include "engine/picture/Particles.h"
#include "engine/world/Publish.h"
#include "game/core/state/GameInfo.h"
#include "game/items/box/DeliveryBoxInfo.h"
#include "game/items/box/HonestyBoxInfo.h"
#include "game/items/quest/QuestInfo.h"
#include "game/items/ui/ItemScreenUtil.h"
#include "game/items/ui/QualityViews.h"
#include "game/masterdata/TableAccessor.h"
#include "game/player/camera/CameraManager.h"
#include "game/services/effect/EffectManager.h"
#include "game/services/message/MeshTextEx.h"
#include "game/services/message/MessageManager.h"
#include "game/services/sound/SoundManager.h"
#include "game/ui/tween/BTweenGroup.h"
#include "game/ui/widget/UIButtonBase.h"
#include "masterdata/EffectFile.h"
#include "masterdata/ItemParam.h"
#include "masterdata/ItemSubCategory.h"
#include "masterdata/MsgId.h"

using deliverybox::DeliveryBoxUtil;
using quest::QuestInfo;

namespace {

// The caller decides on the plus because zero is treated in two ways: a row with a bonus of 0 gets
// one, a total of 0 doesn't.
std::string BonusText(int32_t bonus, bool showsPlus) {
	return Format("({}{})", showsPlus ? "+" : "", item::MoneyWithUnit(bonus));
}

}

COMPONENT(DayResultDialogListItem)
void DayResultDialogListItem::Publish(Publisher& row) {
	row.Required("icon", &DayResultDialogListItem::_icon);
	row.Required("name", &DayResultDialogListItem::_itemNameTxt);
	row.Required("stars", &DayResultDialogListItem::_qualityStar);
	row.Required("count", &DayResultDialogListItem::_numTxt);
	row.Required("mark", &DayResultDialogListItem::_specialDemandMark);
}

void DayResultDialogListItem::SetData(item::ItemId itemId, bool isSpecialDemand, int32_t num, int32_t bonus,
									  bool showsBonus) {
	item::ShowIcon(_icon, itemId);
	_itemNameTxt->SetText(item::NameOf(itemId));
	_qualityStar->SetQuality(TableAccessor::ItemParam()->quality(itemId));
	_specialDemandMark->SetActive(isSpecialDemand);
	// The number is argument 0 of the message, so it must be set before the text is fetched.
	Msg::MessageManager::Instance()->SetArgNum(num, 0);
	const std::string count = item::Message(MsgId::UI_MULTIPLY);
	_numTxt->SetText(isSpecialDemand || showsBonus ? count + " " + BonusText(bonus, bonus >= 0) : count);
}

void DayResultDialogBase::Publish(Publisher& dialog) {
	dialog.Required("root", &DayResultDialogBase::_root);
	dialog.Required("tweens", &DayResultDialogBase::_rootAnim);
	dialog.Required("ok", &DayResultDialogBase::_okButton);
	dialog.Required("starsAt", &DayResultDialogBase::_effectPosition);
	// A template with a row needs the content and the drag area too: Initialize tests the row
	// alone and then reads the drag area's height.
	dialog.Optional("content", &DayResultDialogBase::_scrollButtonParent);
	dialog.Optional("row", &DayResultDialogBase::_listItem);
	dialog.Optional("dragArea", &DayResultDialogBase::_dragArea);
	dialog.Optional("bar", &DayResultDialogBase::_scrollBar);
	dialog.Optional("ignoreParticlePlay", &DayResultDialogBase::_ignoreParticlePlay);
}

void DayResultDialogBase::Initialize() {
	_window.Initialize(*_root, _rootAnim);
	_window.Opened = {this, &DayResultDialogBase::OnIdle};
	_okButton->Init([this](int) { OnClickOK(); });
	_effectID = EFFECTFILE::EF_STARUP_UI_01;
	if (_listItem)
		_scrollRect.Initialize(_scrollButtonParent, _dragArea, _scrollBar,
							   RectTransform::Of(_dragArea->Host()).Height());
}

// Call it after Initialize, which would overwrite the effect. The flag then keeps
// ViewHappinessImpl from choosing another.
void DayResultDialogBase::DEBUG_SetTargetEffectID(EFFECTFILE::Defs id) {
	_debugPlay = true;
	_effectID = id;
}

// The world lies in the dark meanwhile, so its camera rests.
void DayResultDialogBase::Open() {
	const auto opening = _window.Begin();
	EffectManager::Instance()->Test_OnStartingResult();
	UIUtil::PlaySeUIWindowOpen();
	ViewSettings();
	// Stays off until OnIdle, so a touch can't close the window while it is still coming in.
	_okButton->SetActiveTouch(false);
	_window.Hold().TakeInput();
	// Giving up this hold brings the camera back; OnClickOK doesn't do it. The manager is tested
	// because the handler runs later.
	_window.Hold().Take(GameHold::Other, [cameras = CameraManager::Instance()] {
		if (cameras) cameras->SetActiveMainCamera(true);
	});
	CameraManager::Instance()->SetActiveMainCamera(false);
	_window.In();
}

void DayResultDialogBase::OnIdle() {
	_okButton->SetActiveTouch(true);
	item::PointAt(*_okButton, UIUtil::IsOnGamepad());
	EffectManager::Instance()->SetViewSettingsUIEffect(true);
	_effectStar = EffectManager::Instance()->PlayUIEffect(_effectID, _effectPosition->LocalPosition(), false);
	if (!_listItem) return;
	_scrollRect.CalcScrollValue();
	_scrollRect.CalcScrollSize();
	_scrollRect.SetActiveTouch(true);
}

void DayResultDialogBase::OnUpdate() {
	if (!_window.Update()) {
		// The stars may outlast the window. They are removed once no particle is alive, or at once
		// with _ignoreParticlePlay.
		if (_window.IsClosed() && _effectStar && (_ignoreParticlePlay || !_effectStar->IsAlive())) EndStars();
	} else if (UIUtil::IsPressedSubmitAction()) {
		_okButton->OnConfirmed();
		OnClickOK();
	} else if (_listItem) {
		_scrollRect.OnUpdate();
	}
}

void DayResultDialogBase::OnClickOK() {
	UIUtil::PlaySeUISubmit();
	// Keeps a second touch from closing again while the window goes out.
	_okButton->SetActiveTouch(false);
	if (_effectStar) _effectStar->Stop();
	_window.Out();
}

void DayResultDialogBase::EndStars() {
	// The exchange empties the member, which lets IsClose turn true and keeps OnUpdate from coming
	// here again.
	std::exchange(_effectStar, nullptr)->Host().Destroy();
	EffectManager::Instance()->SetViewSettingsUIEffect(false);
}

// The stars go by hundredths of the level's limit.
void DayResultDialogBase::ViewHappinessImpl(float happiness) {
	constexpr float EPSILON = 1e-6f;
	// Either case leaves _effectID as it was: the debug choice, or the one made by Initialize.
	if (_debugPlay || !QuestInfo::OpenCanOpenHappiness()) return;
	// With a limit of 1000 a unit is 10, so 150 and more give the third effect, 50 up to 150 the
	// second, and less the first. EPSILON lets a value that rounding has put just below a
	// threshold still reach it.
	const float unit = GameInfo::Instance()->QuestInfo().GetCurrentLimitHappiness() * 0.01f;
	_effectID = happiness >= 15 * unit - EPSILON  ? EFFECTFILE::EF_STARUP_UI_03
				: happiness >= 5 * unit - EPSILON ? EFFECTFILE::EF_STARUP_UI_02
												  : EFFECTFILE::EF_STARUP_UI_01;
}

DayResultDialogListItem& DayResultDialogBase::AddRow() {
	// The template row is only copied, not filled, and the copy is switched on so that the
	// template can stay hidden.
	const Ref<SceneObject> row = _listItem->Host().Copy(&_scrollButtonParent->Host());
	row->SetActive(true);
	return *row->Get<DayResultDialogListItem>();
}

COMPONENT(DayResultDialogDeliveryBox)
void DayResultDialogDeliveryBox::Publish(Publisher& dialog) {
	DayResultDialogBase::Publish(dialog);
	dialog.Required("money", &DayResultDialogDeliveryBox::_moneyText);
}

void DayResultDialogDeliveryBox::ViewSettings() {
	const deliverybox::DeliveryBoxInfo& box = GameInfo::Instance()->DeliveryBoxInfo();
	const int32_t money = DeliveryBoxUtil::GetSettledDeliveryBoxMoney();
	Msg::MessageManager::Instance()->SetArgMoney(money, 0);
	_moneyText->SetText(item::Message(MsgId::DELIVERY_BOX_DIALOG_MONEY));
	for (const auto& slot : box.SettledGoods()) {
		if (slot._id == item::NO_ITEM) continue;
		// The table's bonus is for one piece: 20 for each of 3 pieces makes 60. SetData shows it
		// only for goods in special demand, as showsBonus is false.
		const int32_t bonus = TableAccessor::ItemParam()->special_request_bonus(slot._id) * slot._num;
		AddRow().SetData(slot._id, box.IsPreSpecialDemandItem(slot._id), slot._num, bonus, false);
	}
	SoundManager::Instance()->PlayMoneySe(money);
	ViewHappinessImpl(box.AddHappinessValue());
}

COMPONENT(DayResultDilalogHonestyBox)
void DayResultDilalogHonestyBox::Publish(Publisher& dialog) {
	DayResultDialogBase::Publish(dialog);
	dialog.Required("money", &DayResultDilalogHonestyBox::_moneyText);
	dialog.Required("bonus", &DayResultDilalogHonestyBox::_moneyAddText);
	dialog.Required("sold", &DayResultDilalogHonestyBox::_sellItemPlate);
	dialog.Required("unsold", &DayResultDilalogHonestyBox::_unsoldItemPlate);
	dialog.Required("explanation", &DayResultDilalogHonestyBox::_detailObject);
}

void DayResultDilalogHonestyBox::ViewSettings() {
	int32_t money = 0, bonusTotal = 0;
	// Switched on again below only when a row calls for them, so a part without goods has no
	// heading.
	for (const auto& part : {_sellItemPlate, _unsoldItemPlate, _detailObject}) part->SetActive(false);
	if (!GameInfo::Instance()->HonestyBoxInfo().IsWaitingShowResult()) return;
	for (const bool isSold : {true, false}) {
		SceneObject& heading = isSold ? *_sellItemPlate : *_unsoldItemPlate;
		// Moved to the end before its rows are added, so that the sold goods stand under the first
		// heading and the unsold under the second.
		heading.SetLastSibling();
		for (const auto& slot : GameInfo::Instance()->HonestyBoxInfo().GetTempHonestyBoxData()) {
			const int32_t count = isSold ? slot.SellCount : slot.UnsoldCount;
			if (slot.ItemID == item::NO_ITEM || count < 1) continue;
			const ITEMPARAM& row = TableAccessor::ItemParam()->Item(slot.ItemID);
			// Sold goods earn the table's bonus, while unsold ones count the gap between their
			// price and deliver_money. With 2 left at 80 and a deliver_money of 100, the bonus is
			// 2 * (80 - 100) = -40, and the money still grows by 160.
			const int32_t bonus = count * (isSold ? row.bonus : slot.UnitPrice - row.deliver_money);
			AddRow().SetData(slot.ItemID, slot.IsRequest, count, bonus, true);
			heading.SetActive(true);
			if (isSold && slot.IsRequest) _detailObject->SetActive(true);
			money += count * slot.UnitPrice;
			bonusTotal += bonus;
		}
	}
	_moneyText->SetText(item::MoneyWithUnit(money));
	_moneyAddText->SetText(BonusText(bonusTotal, bonusTotal > 0));
	SoundManager::Instance()->PlayMoneySe(money);
	ViewHappinessImpl(float(QuestInfo::GetHappinessPointByMoney(bonusTotal, QuestInfo::HappinessMoneyType::Honesty)));
}

COMPONENT(DayResultDialogSpecialItem)
void DayResultDialogSpecialItem::Publish(Publisher& dialog) {
	DayResultDialogBase::Publish(dialog);
	dialog.Required("name", &DayResultDialogSpecialItem::_itemName);
	dialog.Required("bonus", &DayResultDialogSpecialItem::_bonus);
	dialog.Required("icon", &DayResultDialogSpecialItem::_icon);
}

void DayResultDialogSpecialItem::ViewSettings() {
	// The reward belongs to the subcategory, so every item in it shows the same money and gives
	// the same points. SetItemId must come before Open, which reads the target here.
	const ITEMSUBCATEGORY& product =
		TableAccessor::ItemSubCategory()->Item(TableAccessor::ItemParam()->subcategory(_targetItem));
	_itemName->SetText(item::NameOf(_targetItem));
	item::ShowIcon(_icon, _targetItem);
	_bonus->SetText(item::MoneyWithUnit(product.sp_bonus_money));
	ViewHappinessImpl(product.sp_happy_point);
}
