/*
 * Shows the soil and compost of one field in a panel that follows it on the screen. SetUp binds
 * the field and fills the panel, and Open fills it again before it slides in. Between those calls
 * the contents stay as they were, even if the field changes, while OnLateUpdate goes on placing
 * the panel.
 */
#include "game/farm/compost/UICropFieldStatus.h"

#include "engine/canvas/Image.h"
#include "engine/picture/Sprite.h"
#include "engine/world/Publish.h"
#include "game/farm/CropFieldController.h"
#include "game/masterdata/TableAccessor.h"
#include "game/services/message/MeshTextEx.h"
#include "game/ui/UIManager.h"
#include "game/ui/hud/ScreenPlacement.h"
#include "game/ui/tween/BTweenGroup.h"
#include "masterdata/CompostParam.h"
#include "masterdata/ItemParam.h"
#include "masterdata/SoilBuildParam.h"
#include "masterdata/UIAssetPath.h"

namespace farm {

COMPONENT(UICropFieldStatus)
void UICropFieldStatus::Publish(Publisher& panel) {
	panel.Required("tweens", &UICropFieldStatus::_btween);
	panel.Required("icon", &UICropFieldStatus::_icon);
	panel.Required("compost", &UICropFieldStatus::_compost);
	panel.Required("emptyCompost", &UICropFieldStatus::_emptyCompost);
	panel.Required("days", &UICropFieldStatus::_numText);
	panel.Required("impossible", &UICropFieldStatus::_impossible);
	panel.Optional("offset", &UICropFieldStatus::Offset);
}

void UICropFieldStatus::SetUp(Ref<CropFieldController> cropField) {
	// Indexed by Condition, so the order must follow the enum from Bad to Great.
	constexpr UIASSETPATH::Defs FACES[] = {UIASSETPATH::icon_animalstatus_001_03, UIASSETPATH::icon_animalstatus_001_02,
										   UIASSETPATH::icon_animalstatus_001_01,
										   UIASSETPATH::icon_animalstatus_001_00};
	_window.Initialize(Host(), _btween); // Not left to OnCreate, since the panel may be made while the HUD is hidden.
	_cropField = cropField;
	_icon->SetSprite(UIManager::Instance()->GetSprite(FACES[int(SoilCondition())]));
	SetCompost();
}

UICropFieldStatus::Condition UICropFieldStatus::SoilCondition() const {
	const CropFieldInfo& field = _cropField->Info();
	// Great is given at exactly full strength. Otherwise the level index becomes the condition,
	// and it must stay within the enum because SetUp uses it as an index into FACES.
	return field.EarthPoint == field.Soil().max_ep ? Condition::Great : Condition(field.GetSoilLevelIndex());
}

void UICropFieldStatus::SetCompost() {
	const CropFieldInfo& field = _cropField->Info();
	_compost->Host().SetActive(field.CompostId);
	_emptyCompost->SetActive(!field.CompostId);
	if (!field.CompostId) return;
	const COMPOSTPARAM& compost = TableAccessor::CompostParam()->Item(field.CompostId);
	_compost->SetSprite(UIManager::Instance()->GetSprite(TableAccessor::ItemParam()->iconpath(compost.item)));
	// The days that remain: 5 effective days with CompostDay at 2 show 3.
	_numText->SetText(std::to_string(compost.effective_days - field.CompostDay));
}

void UICropFieldStatus::SetPossible(bool possible) { _impossible->SetActive(!possible); }

void UICropFieldStatus::Open(bool isImmediately) {
	const auto opening = _window.Begin();
	if (_cropField) SetUp(_cropField);
	_window.In();
	if (isImmediately) _window.Stay();
}

void UICropFieldStatus::Close(bool isImmediately) {
	if (isImmediately)
		_window.Reset();
	else
		_window.Out();
}

Task<> UICropFieldStatus::CloseAndDestroy() {
	Close(false);
	// The component may disappear during the wait, so IsGone is tested before any member is
	// touched, here and again below. A hidden host ends the wait without a finished slide.
	co_await Until([this] { return IsGone() || _window.IsClosed() || !Host().IsActive(); });
	if (!IsGone()) Host().Destroy();
}

void UICropFieldStatus::OnLateUpdate() {
	// Offset is added in the world, before the place on the screen is found.
	if (_cropField) ScreenPlacement::PlaceOver(Host(), _cropField->Host().Position() + Offset);
}

} // namespace farm
