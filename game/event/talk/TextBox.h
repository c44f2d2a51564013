#pragma once

#include "engine/world/Component.h"
#include "game/masterdata/Id.h"
#include "game/services/message/TextController.h"
#include "game/services/sound/AudioHandle.h"

#include <string_view>
#include <vector>

struct CHARACTERPARAM;
class BTweenGroup;
class CanvasGroup;
class Favorability;
class Image;
class InputAction;
class InputTouch;
class InputTouchTarget;
class MeshTextEx;
namespace chara {
class CharacterBase;
}

namespace ui {

// The window in which people talk. It types one message of its queue after the other; a tap or the confirm button
// completes the message or goes on to the next, and holding either hurries through them. As a popup it takes no
// input, and whoever opened it closes it.
class TextBox : public Component {
public:
	// An open window keeps its queue, but loses text and speaker.
	void OpenTextBox(bool popup, bool canSkip, bool defaultTouchActive);
	void CloseTextBox(bool anim);
	bool IsOpen() const { return _isOpen; }
	void SetActiveTouch(bool active);

	// The speaker belongs to the window, and changes at once. The name is the label of another name to show, or empty.
	void SetChara(Ref<chara::CharacterBase> chara, std::string_view name);
	void SetChara(Id<CHARACTERPARAM> chara);
	void UpdateCharaInfo(Id<CHARACTERPARAM> chara, std::string_view name);

	void AddMsgInfo(Id<MsgId> msgId);
	void OnConfirmTrigger();
	void DisplayAll(); // shows the last message whole, and empties the queue
	bool WaitsForPlayer() const { return _isOpen && !_popup && !_isTalking && !IsTalkEnd(); } // to read on
	bool IsTalkEnd() const { return _msgIds.empty(); }
	bool IsTextEnd() const { return _ctrl.DisplayState() == Msg::TextController::State::Finish; }

	void OnOpenChoiceWindow();
	void OnCloseChoiceWindow() { _canSkip = true; }
	Id<SOUNDFILE> GetSoundIFileId() const;
	void Debug_SetText(std::string_view name, std::string_view content);

	void OnCreate() override;
	void OnUpdate() override;
	static void Publish(Publisher& fields);

private:
	static constexpr float NOT_HELD = -1;

	void TakeActions();
	void ShowName(std::string_view name);
	void ShowText(std::string_view text, int visibleCharacters);
	void ShowCursors(bool next, bool fast);
	void StartTalk();
	void EndTalk();
	void UpdateHold();
	void UpdateConfirm();

	void TouchStart(InputTouch&, InputTouchTarget&) { IsTouching = true; }
	void TouchExit(InputTouch&, InputTouchTarget&) { IsTouching = false; }
	void TouchEnd(InputTouch&, InputTouchTarget&);

	Ref<MeshTextEx> _name, _context;
	Ref<SceneObject> _namePlate, _cursor, _cursorFast;
	Ref<Image> _iconPartner;
	Ref<Favorability> _favorability;
	Ref<InputTouchTarget> _touchPanel;
	Ref<BTweenGroup> _BTweenGroup;
	Ref<CanvasGroup> _canvasGroup;
	Ref<InputAction> _confirm, _skip;

	Msg::TextController _ctrl;
	std::vector<int32_t> _msgIds; // the first is on the screen
	Ref<chara::CharacterBase> _chara;
	AudioHandle _sound;
	float _fontSize = 0;                // of a text that needn't be made smaller
	float _holdTime_confirm = NOT_HELD; // seconds
	bool _isOpen = false;
	bool _popup = false;
	bool _canSkip = false;
	bool _isTalking = false; // a message is being typed
	bool _isConfirm = false; // the text is being shown faster
	bool IsTouching = false;
	bool TouchTrigger = false; // a finger has lifted in this frame
};

} // namespace ui
