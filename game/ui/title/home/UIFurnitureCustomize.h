#pragma once

#include "game/player/camera/CameraTypes.h"
#include "game/ui/dialog/DialogButton.h"
#include "game/ui/dialog/UIWindow.h"
#include "game/ui/list/CategoryButtonList.h"
#include "game/ui/list/ScrollButtonList.h"
#include "game/ui/title/home/FurnitureItem.h"

// The menu in which the player chooses the house's furniture, a tab for each kind. A choice stands in the room at once,
// while the camera looks at it. Submit keeps the choices; Back asks, and then brings the old furniture back.
class UIFurnitureCustomize : public Component,
							 public ICategoryButtonListListener,
							 public IScrollButtonListListener<FurnitureItemHolder> {
public:
	enum class State { Initialize, Opening, CategorySelect, Select, ModifiedDialog, Closing, Closed };
	enum class InputMode { Normal, Back, Submit }; // location of the gamepad's cursor

	void Initialize();
	void Open();
	bool IsFinished() const { return _window.IsClosed() && !_hasCamera; }
	bool IsCanceled() const { return _isCancel; }
	void OnChangeTargetDevive();

	using List = ScrollButtonList<FurnitureItemHolder>;
	void Decided(CategoryButtonList& list) override;
	void Changed(CategoryButtonList& list) override;
	void Decided(List& list) override;
	void Changed(List& list) override;
	using ICategoryButtonListListener::OnExceedBottomMost;
	bool OnExceedBottomMost(List& list) override;
	bool OnExceedTopmost(List& list) override { return false; }

	void OnUpdate() override;
	static void Publish(Publisher& menu);

private:
	using Piece = FurnitureInfo::Piece;
	using FurnitureInfoData = std::array<int32_t, FurnitureInfo::PIECE_COUNT>; // the chosen model of each piece

	struct CameraView {
		Vector3 position, rotation; // in the world; Euler degrees
		static void Publish(Publisher& view);
	};

	FurnitureCustomType Category() const;
	void AddScrollButton();
	void AddBlock(Piece piece);
	Task<> MakeIcons();
	static void ApplyInfo(const FurnitureInfoData& data);
	bool IsModified() const { return _currentFurnitureData != _beforeFurnitureData; }

	void ChangeState(State state, InputMode mode = InputMode::Normal);
	void MoveCursor(InputMode mode);
	void ShowCursors();
	void UserInputsOfTabs();
	void UserInputsOfList();
	void OnClickSubmit(int);
	void OnClickBack(int);
	void ModifiedDialogFinished(DialogButton button);
	void Close(bool isCancel);
	void Release();
	void GlideCamera();

	Ref<BTweenGroup> _BTweenGroup;
	std::vector<Ref<FurnitureTabButton>> _tabButtons;
	Ref<SceneObject> _categoryPadCursor;
	Ref<RectTransform> _scrollParent;
	Ref<SceneObject> _scrollCursor;
	Ref<UIFurnitureSubCategory> _categoryA_Root, _categoryB_Root;
	Ref<SceneObject> _nothing;            // says that a category has nothing to offer
	Ref<FurnitureItemHolder> _itemHolder; // the templates of an entry and of its picture
	Ref<FurnitureItem> _itemTemplate;
	Ref<UIButtonBase> _submitButton, _backButton;
	std::array<std::array<CameraView, FurnitureInfo::PIECE_COUNT>, 4> _cameraViews; // by house level and category
	float _cameraPosTime = 0.8f;                                                    // seconds of a glide

	UIWindow<State, State::Opening, State::CategorySelect, State::Closing, State::Closed> _window;
	CategoryButtonList _categoryButtonList;
	List _scrollButtonList;
	Ref<Routine> _makingIcons;
	FurnitureInfoData _currentFurnitureData{}, _beforeFurnitureData{};
	InputMode _inputMode = InputMode::Normal;
	float _cameraPosCurrentTime = 0;
	cam::CameraMode _preCameraMode{};
	bool _hasCamera = false; // the menu controls the camera until it has moved back
	bool _isCancel = false;
};
