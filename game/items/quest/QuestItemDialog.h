#pragma once

#include "game/items/quest/QuestData.h"
#include "game/ui/dialog/DialogRequest.h"
#include "game/ui/dialog/UIWindow.h"

class MeshTextEx;
class UIButtonBase;

namespace ui {

class QuestGoodsView;

// Says that a request has been noted, with what it asks for. Its one answer is OK.
class QuestItemDialog : public Component {
public:
	enum class DialogState { In, Wait, Out, Finish };

	void Open(const std::string& textStr, DialogClosed dialogClosed, bool enableFade, Id<QUESTPARAM> questId);

	void OnUpdate() override;
	static void Publish(Publisher& dialog);

private:
	void TouchEnded();

	Ref<BTweenGroup> _BTweenGroup;
	Ref<MeshTextEx> _text;
	Ref<UIButtonBase> _button;
	Ref<QuestGoodsView> _goods;
	UIWindow<DialogState> _window;
};

} // namespace ui
