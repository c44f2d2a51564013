#pragma once

#include "game/items/box/DeliveryBoxInfo.h"
#include "game/ui/dialog/UIWindow.h"

class Image;
class MeshTextEx;
class UIButtonBase;

// The two goods that are in demand in one week.
class SpecialDemandItemView : public Component {
public:
	void Show(const deliverybox::DeliveryBoxInfo::Demand& demand);

	static void Publish(Publisher& view);

private:
	std::array<Ref<Image>, 2> _iconImage;
	std::array<Ref<MeshTextEx>, 2> _iconTxt;
};

namespace ui {

// The notice board on the square: what fetches more this week, and what will next week.
class BulletinBoardUI : public Component {
public:
	enum class State { Opening, Select, Closing, Close };

	void Init();
	void Open();
	bool IsClosed() const { return _window.IsClosed(); }

	void OnUpdate() override;
	static void Publish(Publisher& board);

private:
	void OnTapBackButton();

	Ref<SpecialDemandItemView> _specialDemandView;
	Ref<SpecialDemandItemView> _nextWeekSpecialDemandView;
	Ref<UIButtonBase> _backButton;
	Ref<BTweenGroup> _bTweenGroup;
	UIWindow<State, State::Opening, State::Select, State::Closing, State::Close> _window;
};

} // namespace ui
