/*
 * Shows the speakers of a talk by filming them on a separate stage and laying the resulting
 * picture over the field. Setup gives the stage's camera a texture of the screen's size and hands
 * the lighting over to the portraits. SetChara then creates a figure in the background and passes
 * it to the portrait in its label's slot, which OnUpdate moves each frame. A request number in the
 * slot decides whether a figure that arrives late is still wanted. UnSetup empties the slots and
 * gives the field its lighting back.
 */
#include "game/event/talk/BustUp.h"

#include "engine/canvas/Canvas.h"
#include "engine/canvas/Image.h"
#include "engine/navigation/NavMeshAgent.h"
#include "engine/physics/Rigidbody.h"
#include "engine/picture/Light.h"
#include "engine/picture/Texture.h"
#include "engine/world/Publish.h"
#include "game/chara/npc/NpcCharacter.h"
#include "game/chara/npc/NpcInfo.h"
#include "game/core/state/GameInfo.h"
#include "game/environment/EnvironmentManager.h"
#include "game/environment/lighting/EnvironmentLightingBehaviour.h"
#include "game/event/EventController.h"
#include "game/event/Pending.h"
#include "game/event/talk/BustupObjectManager.h"
#include "game/field/PartMapManager.h"
#include "game/gimmick/GimmickManager.h"

namespace ui {

namespace {

// A portrait neither falls, nor finds ways, nor can be talked to.
void TakeOffTheField(chara::NpcCharacter& figure) {
	SceneObject& object = figure.Host();
	if (const auto agent = object.Get<NavMeshAgent>()) agent->DestroyNow();
	if (const auto body = object.Get<Rigidbody>()) body->DestroyNow();
	if (const auto events = object.Get<evet::EventController>()) events->SetEnabled(false);
	figure.AutoChangeState = false;
	figure.IsBustUpNpc = true;
	object.SetParent(&BustupObjectManager::Instance()->Host(), false);
	object.SetLocalPosition({0, 100, 0}); // out of the picture until it is ready
}

void NoteAsMet(const CHARACTERPARAM& person) {
	using enum npc::NpcInfo::NpcNoteNewState;
	npc::NpcInfo& notes = GameInfo::Instance()->NpcInfo();
	// Someone without a note entry has npc_param 0. A state other than NotFound is kept, so a
	// later meeting doesn't set the note back to New.
	if (person.npc_param != 0 && notes.GetNewState(person.npc_param) == NotFound)
		notes.SetNewState(person.npc_param, New);
}

} // namespace

COMPONENT(BustUp)
void BustUp::Publish(Publisher& fields) { fields.Required("image", &BustUp::_charaImage); }

BustUp::BustUp() = default;
BustUp::~BustUp() = default;

void BustUp::Setup() {
	_isRunning = true;
	ShowStage();
	SetFieldLighting(false);
}

void BustUp::UnSetup() {
	// Comes before the check, so that figures and pending requests are dropped even if the stage
	// isn't running.
	UnsetAllCharas();
	if (!std::exchange(_isRunning, false)) return;
	BustupObjectManager::Instance()->UnSetup();
	_charaImage->SetEnabled(false);
	SetFieldLighting(true);
}

bool BustUp::FitsScreen() const {
	// Cut to whole pixels just as in ShowStage, or a fractional screen size would ask for a new
	// texture each frame.
	return _renderTexture && _renderTexture->Width() == int(Canvas::ScreenSize().x) &&
		   _renderTexture->Height() == int(Canvas::ScreenSize().y);
}

void BustUp::ShowStage() {
	if (!FitsScreen()) {
		_renderTexture.reset(new RenderTexture(int(Canvas::ScreenSize().x), int(Canvas::ScreenSize().y)));
		_renderTexture->SetName("BustupFront");
	}
	// Camera and image both need the new texture, as the reset has given up the old one.
	BustupObjectManager::Instance()->Setup(_renderTexture.get());
	_charaImage->SetTexture(_renderTexture.get());
	_charaImage->SetEnabled(true);
}

// The flag speaks of the field: false lights the portraits and turns off the sun and the effect
// group, true brings them back with the lamp limit of the present map.
void BustUp::SetFieldLighting(bool active) {
	constexpr int PORTRAIT_LAMPS = 1, FIELD_LAMPS = 0, ROOM_LAMPS = 8;
	const auto environment = EnvironmentManager::Instance();
	environment->ChangeBustUpLight(!active);
	Light::SetLampLimit(!active ? PORTRAIT_LAMPS : PartMapManager::Instance()->IsFieldMap() ? FIELD_LAMPS : ROOM_LAMPS);
	if (const auto lighting = environment->LightingCtrl) {
		if (lighting->EffectGroup) lighting->EffectGroup->SetActive(active);
		lighting->SetSunLightActive(active);
	}
}

Task<> BustUp::SetChara(CharaLabel label, Id<CHARACTERPARAM> charaParam, BustUpPosition position) {
	if (label == CharaLabel::Player) co_return;
	Slot& slot = SlotOf(label);
	// Counted up before the test below, so that asking again for the figure that stands also
	// cancels another one on its way.
	const uint32_t request = ++slot.request;
	if (slot.portrait.Chara && slot.portrait.Chara->_characterParam == charaParam) {
		if (position != slot.portrait.Position()) slot.portrait.UpdatePosition(position);
		co_return;
	}

	// Lives until the coroutine ends, so that SetCharaEnd waits for this figure and a failure
	// releases it as well.
	const evet::Pending creation(_creations);
	const Ref<SceneObject> object = co_await gimmick::GimmickManager::Instance()->CreateNpc(charaParam.Key());
	const auto figure = object ? object->Get<chara::NpcCharacter>() : nullptr;
	if (!figure) co_return;
	TakeOffTheField(*figure);
	// The figure may vanish or be replaced during the wait. With two quick calls for one label,
	// the first holds request 1 while the slot says 2, so its figure is destroyed below and the
	// second one's is kept.
	co_await Until([&] { return !figure || figure->IsInitialized() || slot.request != request; });
	if (!figure) co_return;
	if (slot.request != request) co_return object->Destroy();
	slot.portrait.SetChara(figure, position);
	NoteAsMet(figure->Param());
}

void BustUp::UnsetChara(CharaLabel label) {
	// The portrait may still be empty; the new number is what turns away a figure that is being
	// created.
	SlotOf(label).request++;
	SlotOf(label).portrait.UnsetChara();
}

void BustUp::UnsetAllCharas() {
	for (int label = 0; label < Kestle::Lua::CHARA_LABELS; label++) UnsetChara(CharaLabel(label));
}

void BustUp::CharaMove(CharaLabel label, BustUpPosition endPos, float time, Easing easing) {
	SlotOf(label).portrait.Move(endPos, time, easing);
}

void BustUp::AllCharaMoveOut(float time, Easing easing) {
	// Slots without a figure are passed over by MoveOut itself, which Move wouldn't do.
	for (Slot& slot : _charas) slot.portrait.MoveOut(time, easing);
}

void BustUp::OnUpdate() {
	if (_isRunning && !FitsScreen()) ShowStage(); // The player has resized the window.
	for (Slot& slot : _charas) slot.portrait.OnUpdate();
}

} // namespace ui
