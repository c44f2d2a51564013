/*
 * Moves a copy of a cursor template with the navigation input and keeps it on the screen. Apart
 * from Release, the methods need the copy that Initialize makes.
 */
#include "game/ui/widget/UIGamepadPointer.h"

#include "engine/base/Time.h"
#include "engine/canvas/Canvas.h"
#include "engine/canvas/Image.h"
#include "engine/canvas/RectTransform.h"
#include "engine/input/InputActions.h"
#include "game/ui/UIManager.h"
#include "game/ui/UIUtil.h"
#include "masterdata/UIAssetPath.h"

void UIGamepadPointer::Initialize(SceneObject& parent) {
	// Destroys an earlier copy, so a repeated Initialize doesn't leave two pointers.
	Release();
	_pointer = UIManager::Instance()->GetTemplate(UIASSETPATH::CropSelectCursor)->Copy(&parent)->Get<RectTransform>();
	_navAction = UIUtil::GetAction(UIUtil::Actions_Navigation);
	_image = _pointer->Host().GetBelow<Image>();
}

void UIGamepadPointer::Release() {
	if (_pointer) _pointer->Host().Destroy();
	_pointer = nullptr;
}

bool UIGamepadPointer::UserinputPointer() {
	SceneObject& pointer = _pointer->Host();
	if (!pointer.IsActive()) return false;
	if (!_navAction->IsInProgress()) return true;
	const Vector2 stick = _navAction->Value();
	// The threshold is squared: 0.01 ignores a stick moved by up to 0.1.
	if (stick.SqrLength() <= _thresholdSqr) return false;
	const Vector2 screen = Canvas::ScreenSize();
	// Half the screen's width per second on both axes: at a width of 1920 and 0.02 s, a full push
	// moves it 19.2.
	const Vector2 step = stick * (screen.x * 0.5f * Time::Delta());
	const Vector3 position = pointer.Position();
	pointer.SetPosition(
		{Clamp(position.x + step.x, 0.0f, screen.x), Clamp(position.y + step.y, 0.0f, screen.y), position.z});
	return true;
}

void UIGamepadPointer::Show() { _pointer->Host().SetActive(true); }

void UIGamepadPointer::Hide() {
	_pointer->Host().SetActive(false);
	if (_image) _image->SetAlpha(1);
}

Vector2 UIGamepadPointer::GetScreenPosition() const {
	const Vector3 position = _pointer->Host().Position();
	return {position.x, position.y};
}
