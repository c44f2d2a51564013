/*
 * Shows the goods in special demand this week and next until the player closes the board. Init
 * sets up the window and the back button and must come before Open, which reads both demands once
 * and starts the opening. A tap on the button and a press on the pad both lead to OnTapBackButton.
 */
#include "game/items/quest/BulletinBoardUI.h"

#include "engine/canvas/Image.h"
#include "engine/world/Publish.h"
#include "game/core/state/GameInfo.h"
#include "game/items/ItemInfo.h"
#include "game/items/ui/ItemScreenUtil.h"
#include "game/services/message/MeshTextEx.h"
#include "game/ui/tween/BTweenGroup.h"
#include "game/ui/widget/UIButtonBase.h"

COMPONENT(SpecialDemandItemView)
void SpecialDemandItemView::Publish(Publisher& view) {
	view.Required("icons", &SpecialDemandItemView::_iconImage);
	view.Required("names", &SpecialDemandItemView::_iconTxt);
}

void SpecialDemandItemView::Show(const deliverybox::DeliveryBoxInfo::Demand& demand) {
	// Goes by the size of the demand, so the view needs an icon and a name for each of its goods.
	for (std::size_t i = 0; i < demand.size(); i++) {
		const item::ItemId good = item::ItemInfo::GetQualityItemImpl(demand[i], 0);
		item::ShowIcon(_iconImage[i], good);
		_iconTxt[i]->SetText(item::NameOf(good));
	}
}

namespace ui {

COMPONENT(BulletinBoardUI)
void BulletinBoardUI::Publish(Publisher& board) {
	board.Required("thisWeek", &BulletinBoardUI::_specialDemandView);
	board.Required("nextWeek", &BulletinBoardUI::_nextWeekSpecialDemandView);
	board.Required("back", &BulletinBoardUI::_backButton);
	board.Required("tweens", &BulletinBoardUI::_bTweenGroup);
}

void BulletinBoardUI::Init() {
	_window.Initialize(Host(), _bTweenGroup);
	_window.Opened = [this] { _backButton->SetActiveTouch(true); };
	_backButton->Init([this](int) { OnTapBackButton(); });
	// Off until the window has opened, so that a tap can't close it halfway through its opening.
	_backButton->SetActiveTouch(false);
}

void BulletinBoardUI::Open() {
	const auto opening = _window.Begin();
	const deliverybox::DeliveryBoxInfo& box = GameInfo::Instance()->DeliveryBoxInfo();
	_specialDemandView->Show(box.SpecialDemandItem());
	_nextWeekSpecialDemandView->Show(box.NextSpecialDemandItem());
	_window.Hold().Pause(UIPauseUtil::PauseType::OtherMenu, true, true);
	_window.Hold().TakeInput();
	item::PointAtWithPad(_window.Hold(), _backButton);
	UIUtil::PlaySeUIWindowOpen();
	_window.In();
}

void BulletinBoardUI::OnUpdate() {
	// Submit closes the board just as cancel does, since there is nothing on it to choose.
	if (!_window.Update() || !(UIUtil::IsPressedSubmitAction() || UIUtil::IsPressedCancelAction())) return;
	_backButton->OnConfirmed();
	OnTapBackButton();
}

void BulletinBoardUI::OnTapBackButton() {
	UIUtil::PlaySeUICancel();
	// Off at once, so that a second tap can't start the closing again.
	_backButton->SetActiveTouch(false);
	_window.Out();
}

} // namespace ui
