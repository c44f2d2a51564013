#include "game/ui/UIUtil.h"

#include "engine/input/InputActions.h"
#include "game/services/input/InputSystemManager.h"

namespace {

bool WasPressed(std::string_view action) {
	auto actions = InputSystemManager::Instance()->GetActionMap(InputSystemManager::ActionSetId::UI);
	return actions->Find(action)->WasPressedThisFrame();
}

}

bool UIUtil::IsPressedSubmitAction() { return WasPressed("Submit"); }
bool UIUtil::IsPressedCancelAction() { return WasPressed("Cancel"); }
