#pragma once

#include "engine/world/Component.h"
#include "engine/world/SceneObject.h"
#include "game/ui/UIUtil.h"
#include "game/ui/hud/HideMask.h"

#include <vector>

class Canvas;
class UIHeart;
class UIHeartBalloon;

// The row of hearts that shows the player's strength, on the HUD and in the bag. content/ui/hud/Hearts.lua makes one.
class UIHpBar : public Component {
public:
	enum class Alert { NoAlert, FullAlert, HalfAlert };
	static constexpr int FullHeartHP = 100;
	// With so much strength or less the first heart blinks; with half of that, all do.
	static constexpr int FULL_ALERT_HP = 100;
	static constexpr int HALF_ALERT_HP = 50;

	void Initialize(); // From now on the bar follows the player. Further calls do nothing.
	void OnMaxHpChange(int maxHp);
	void OnHpChange(int hp);
	int Hp() const { return _hp; } // as shown

	// Shows how much a meal would fill; 0 ends the preview.
	void ViewRecoveryHeart(int recoveryhp);
	void ShowHeartBalloon();

	void SetActive(bool active, UIUtil::ControlFlag flag) { Host().SetActive(_disableUIFlag.Set(active, flag)); }
	void OverrideSorting(bool enable); // true: shows the bar above menus

	// Celebrates a new heart. Set the expansion before strength grows, so that the heart isn't drawn too early.
	void SetExpansion(bool isExpansion) { _isExpansion = isExpansion; }
	bool IsExpansion() const { return _isExpansion; }
	Task<> ExpansionDirection();

	void OnStart() override { Initialize(); }
	void ExternalUpdate();
	void ExternalLateUpdate();
	static void Publish(Publisher& bar);

private:
	void UpdateAlert();
	void Reload();

	Ref<Canvas> _canvas;
	Ref<UIHeartBalloon> _heartBalloon; // none for the bar in the bag
	std::vector<Ref<UIHeart>> _hearts;
	int _showCount = 0;
	int _hp = 0;
	HideMask _disableUIFlag;
	Alert _alert = Alert::NoAlert;
	bool _isExpansion = false;
	bool _initialize = false;
};
