#pragma once

#include "game/masterdata/Id.h"
#include "game/ui/widget/UIPanel.h"

class BTweenGroup;
class MeshTextEx;

// The title of a new chapter of the story, over the paused game.
class UIChapterView : public UIPanel {
public:
	enum class State { WaitFadeIn, In, Out, Hide };

	void SetMessageId(int chapterNum, Id<MsgId> messageId);
	bool IsHide() const { return _state == State::Hide; }

	void Show() override;
	void Hide() override;
	void OnUpdate() override;
	static void Publish(Publisher& banner);

private:
	Ref<MeshTextEx> _text; // The chapter's number.
	Ref<MeshTextEx> _text_title;
	Ref<BTweenGroup> _BTweenGroup;
	State _state = State::Hide;
};
