#pragma once

#include "game/masterdata/Id.h"
#include "game/ui/widget/UIButtonBase.h"

class CanvasGroup;
class MeshTextEx;

// A row that offers something to do. Of its two layers the bright one shows while it is selected.
class ItemBagOperateListItem : public UIButtonBase {
public:
	enum class Operate { Eat, HoldHand, Dispose, MoveNum, DisposeNum, Submit };

	Operate OperateType() const { return _operateType; }

	using UIButtonBase::Init;
	void Init() override;
	void Select() override;
	void Unselect() override;
	void SetActive(bool active); // It comes back with neither layer, until it is selected or not.
	void SetText(Id<MsgId> message);
	void SetText(std::string_view text);

	static void Publish(Publisher& row);

private:
	void ShowLayers(float bright, float plain);

	Ref<CanvasGroup> _activeGroup, _disactiveGroup;
	Ref<MeshTextEx> _text, _disactiveObjecttext;
	Operate _operateType = Operate::Eat;
};
