/*
 * Shows the name, growth and quality of the crop on the targeted tile. OnLateUpdate asks
 * TargetCrop for the furrow each frame, and either hides the balloon or refreshes its parts and
 * places it over the crop. The name's id is remembered in _shownName, so the text is set only when
 * it changes, while the meters are set every time.
 */
#include "game/ui/hud/balloons/UICropBalloon.h"

#include "engine/canvas/Image.h"
#include "engine/world/Publish.h"
#include "engine/world/SceneObject.h"
#include "game/farm/CropFieldController.h"
#include "game/player/Player.h"
#include "game/player/PlayerManager.h"
#include "game/services/message/MeshTextEx.h"
#include "game/ui/CommonTweenID.h"
#include "game/ui/UIUtil.h"
#include "game/ui/hud/ScreenPlacement.h"
#include "game/ui/title/options/OptionMenuManager.h"
#include "game/ui/tween/BTweenGroup.h"
#include "masterdata/MsgId.h"

void UICropBalloon::Meter::Publish(Publisher& meter) {
	meter.Required("icon", &Meter::icon);
	meter.Required("tweens", &Meter::tweens);
	meter.Required("full", &Meter::full);
}

void UICropBalloon::Meter::Show(float share) {
	icon->SetFillAmount(share);
	// Must run before full is switched on, as its former state tells whether the meter has only
	// now filled up. A meter that stays full doesn't replay the tween, but one that drops below 1
	// can play it again.
	if (share >= 1 && !full->IsActiveSelf()) tweens->Play("Max");
	full->SetActive(share >= 1);
}

void UICropBalloon::Meter::Sparkle() { tweens->Play(CommonTweenID::ON); }

COMPONENT(UICropBalloon)
void UICropBalloon::Publish(Publisher& balloon) {
	balloon.Required("root", &UICropBalloon::_root);
	balloon.Required("name", &UICropBalloon::_name);
	balloon.Required("growth", &UICropBalloon::_growth);
	balloon.Required("quality", &UICropBalloon::_quality);
}

void UICropBalloon::Hide() {
	_root->SetActive(false);
	// Forgetting the name makes the next crop set its text anew, even if it is the same kind.
	_shownName = 0;
}

// A giant is shown by its middle tile.
const farm::Furrow* UICropBalloon::TargetCrop() const {
	const Ref<chara::Player> player = PlayerManager::Instance()->Player();
	if (!_target || !player || !player->CropFieldController) return nullptr;
	const farm::Furrow* furrow = player->CropFieldController->GetFurrowInfo(farm::TilePos{_target->row, _target->col});
	if (!furrow || !furrow->FurrowInfo().IsCrop()) return nullptr;
	const FurrowInfo& info = furrow->FurrowInfo();
	// The mean of two opposite corners is the middle: corners in rows 2 and 4 give row 3. The
	// result goes unchecked to OnLateUpdate, which hides the balloon on null.
	return info.IsSingle() ? furrow : player->CropFieldController->GetFurrowInfo((info.RightUp + info.LeftDown) / 2);
}

void UICropBalloon::OnLateUpdate() {
	// While the option menu is open, the balloon is left just as it is, neither hidden nor moved.
	if (OptionMenuManager::ExistsInstance() && OptionMenuManager::Instance()->IsOpenOptionMenu()) return;
	const farm::Furrow* furrow = TargetCrop();
	if (!furrow) return Hide();

	_root->SetActive(true);
	const MsgId::Defs name = furrow->GetProductNameId();
	if (std::exchange(_shownName, name) != name) _name->SetText(UIUtil::Message(name));
	const CropInfo& crop = furrow->FurrowInfo().CropInfo;
	// Points beyond the goal are clamped to 1, which Show treats as full; half the goal fills half
	// the icon.
	_growth.Show(Clamp01(float(crop.GetMaxTransformPoint()) / CropInfo::TP_GOOD_POINT));
	_quality.Show(Clamp01(float(crop.QualityPoint) / CropInfo::MAX_QUALITY_POINT));
	ScreenPlacement::PlaceOverInView(Host(), furrow->CenterPos());
}
