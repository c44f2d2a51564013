#include "game/ui/menu/MainMenuManager.h"

#include "engine/world/Publish.h"

COMPONENT(MainMenuManager)

void MainMenuManager::Publish(Publisher& fields) {
	fields.Required("guideUI", &MainMenuManager::_guideUI);
	fields.Optional("isEventMap", &MainMenuManager::IsEventMap);
}

void MainMenuManager::OnCreate() {
	SingletonBehaviour::OnCreate();
	if (!_guideUI) return;
	_guideUI->Initialize();
	_guideUI->Close();
}

void MainMenuManager::SetUpdatePriority() {
	SetPriorities(UpdatePriority::Normal, UpdatePriority::InValid, UpdatePriority::InValid);
}

bool MainMenuManager::IsOpenMainMenu() const { return false; }

void MainMenuManager::ChangeOperateGuide(OPERATEGUIDEGROUP::Defs guideId, OperateGuideUI::BaseType type,
										 OperateGuideUI::CanvasOverride canvasOverride) {
	_guideUI->Open(guideId, type, canvasOverride);
}

void MainMenuManager::ChangeOperateGuide(OPERATEGUIDEGROUP::Defs guideId, OperateGuideUI::CanvasOverride canvasOverride,
										 OperateGuideUI::BaseType type) {
	_guideUI->Open(guideId, type, canvasOverride);
}

void MainMenuManager::CloseOperateGuide() { _guideUI->Close(); }

void MainMenuManager::SetOperateGuideHoldValue(float val, int idx) {
	if (_guideUI->IsActive()) _guideUI->SetHoldValue(val, idx);
}

void MainMenuManager::SetLockOperateGuide(bool isLock) { _guideUI->IsLock = isLock; }
