/*
 * Plays the banner of a new chapter once and then closes itself. SetMessageId fills in the texts,
 * and Show hides the field HUD, pauses the game and arms a small state machine. OnUpdate moves it
 * on one step each time the tweens have come to rest: in, out, then Hide, which gives back the HUD
 * and the pause that Show took.
 */
#include "game/ui/hud/UIChapterView.h"

#include "engine/world/Publish.h"
#include "game/services/message/MeshTextEx.h"
#include "game/services/message/MessageManager.h"
#include "game/ui/CommonTweenID.h"
#include "game/ui/UIManager.h"
#include "game/ui/UIPauseUtil.h"
#include "game/ui/UIUtil.h"
#include "game/ui/hud/UIIngame.h"
#include "game/ui/tween/BTweenGroup.h"
#include "masterdata/MsgId.h"

COMPONENT(UIChapterView)
void UIChapterView::Publish(Publisher& banner) {
	banner.Required("number", &UIChapterView::_text);
	banner.Required("title", &UIChapterView::_text_title);
	banner.Required("tweens", &UIChapterView::_BTweenGroup);
}

void UIChapterView::SetMessageId(int chapterNum, Id<MsgId> messageId) {
	_text_title->SetText(UIUtil::Message(messageId));
	// The number has to be with the message manager before UI_CHAPTER is fetched, or the text
	// would be built without it.
	Msg::MessageManager::Instance()->SetArgNum(chapterNum, 0);
	_text->SetText(UIUtil::Message(MsgId::UI_CHAPTER));
}

void UIChapterView::Show() {
	UIIngame::Instance()->HideFieldUI();
	UIManager::Instance()->UIPauseUtil()->Pause(UIPauseUtil::PauseType::OtherMenu, true, true);
	UIPanel::Show();
	_state = State::WaitFadeIn;
}

void UIChapterView::Hide() {
	UIPanel::Hide();
	UIIngame::Instance()->ShowFieldUI();
	UIManager::Instance()->UIPauseUtil()->UnPause();
	_state = State::Hide;
}

void UIChapterView::OnUpdate() {
	// The pause brings a fade of its own, and the banner waits for that as well as for its tweens.
	// Once the state is Hide, no branch below matches.
	if (_BTweenGroup->IsPlaying() || !UIManager::Instance()->UIPauseUtil()->FadeAnimEnd()) return;
	if (_state == State::WaitFadeIn) {
		_BTweenGroup->PlayAndOthersPause(CommonTweenID::IN);
		_state = State::In;
	} else if (_state == State::In) {
		_BTweenGroup->PlayAndOthersPause(CommonTweenID::OUT);
		_state = State::Out;
	} else if (_state == State::Out) {
		Hide();
	}
}
