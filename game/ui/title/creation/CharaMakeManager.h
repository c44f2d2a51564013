#pragma once

#include "engine/base/Math.h"
#include "game/core/update/SingletonBehaviour.h"
#include "game/masterdata/Id.h"
#include "game/ui/dialog/DialogButton.h"
#include "game/ui/title/home/DressUpInfo.h"

#include <array>
#include <string>

class BTweenGroup;
class CharaMakeAppearance;
class CharaMakeBirthday;
class CharaMakeCheckPlayer;
class CharaMakeGender;
class CharaMakePage;
class CharaMakePreview;
class Image;
class InputFieldDialog;
class MeshTextEx;
class SceneObject;
class TitleGamepadOption;
class UIButtonBase;

// The screen on which the player makes their character: figure, skin, hair and eyes, birthday and name. The dresser
// uses its page of looks alone. Every choice goes straight into the profile; nothing is saved here.
class CharaMakeManager : public SingletonBehaviour<CharaMakeManager> {
public:
	enum class State {
		Initialize,
		Starting,
		GamepadOption,
		CreateModel,
		Gender,
		PlayerName,
		Appearance,
		Birthday,
		Check,
		Finishing,
		Finished
	};
	enum class Type { Title, DressUp };
	// The views of the figures. Both figures are seen alike, so either name of a pair gives the same.
	enum class CamPos {
		CharaSelect_M,
		CharaSelect_F,
		NameSelect_M,
		NameSelect_F,
		SkinSelect_M,
		SkinSelect_F,
		HairSelect_M,
		HairSelect_F,
		EyeSelect_M,
		EyeSelect_F,
		FashionSelect_M,
		FashionSelect_F,
		Birthday_M,
		Birthday_F,
		Profile_M,
		Profile_F
	};

	// For the owner: once, then at each visit. The title closes the screen itself, after its fade.
	void Initialize(Type type);
	void Open();
	void Close();
	bool IsFinished() const { return _state == State::Finished; }
	bool IsCanceled() const { return _isCanceled; }
	bool IsCreatingModel() const { return _creation && _creation->IsRunning(); }
	State CurrentState() const { return _state; }

	// Used by the pages.
	static bool IsFemale();
	static void SetStudioLight(bool on); // replaces the light of the sky
	void SetCameraPosition(CamPos camPos);
	void SetHeaderText(Id<MsgId> msgId);
	void ChangeCharacterCostomize();
	void RecreateModel(); // needed for other clothes
	void ModelRotate(float way);

	void OnUpdate() override;
	void SetUpdatePriority() override { InvalidAllUpdate(); }
	static void Publish(Publisher& screen);

private:
	struct View {
		Vector3 camera;
		float turn = 0; // rotation of the figure in degrees

		static void Publish(Publisher& view);
	};

	bool IsTitle() const { return _type == Type::Title; }
	bool AsksForGamepad() const;
	CharaMakePreview& Chosen() const { return *_previews[IsFemale()]; }
	void ResetCharaMake();
	void CreateModelView();
	Task<> CreateModel();

	void ChangeState(State state);
	void OpenGender();
	void OpenNameDialog();
	Task<> FinishWithJoy();
	CharaMakePage* CurrentPage() const;
	void UpdateState();
	void OnPageFinished(bool isCanceled);
	void UpdateNameDialog();
	void NameDialogClosed(DialogButton button, const std::string& text);
	void UpdateFigures();

	Ref<BTweenGroup> _BTweenGroup; // animates the whole screen
	Ref<SceneObject> _BG;
	Ref<MeshTextEx> _headerText;
	Ref<Image> _headerIcon;
	Ref<UIButtonBase> _closeButton;
	Ref<TitleGamepadOption> _gamepadOption;
	Ref<CharaMakeGender> _gender;
	Ref<CharaMakeAppearance> _appearance;
	Ref<CharaMakeBirthday> _birthday;
	Ref<InputFieldDialog> _inputFieldDialog;
	Ref<CharaMakeCheckPlayer> _checkPlayer;
	std::array<Ref<CharaMakePreview>, 2> _previews; // The male figure, then the female.
	std::array<View, 8> _views;                     // one for each combination of CamPos
	float _camPosTime = 0.5f;                       // seconds of a camera move
	float _modelRotSpeed = 0.5f;                    // The share of its turn that a figure makes in a frame.

	State _state = State::Initialize;
	Type _type = Type::Title;
	bool _isCanceled = false;
	Ref<Routine> _creation;
	std::array<DressUpInfo, 2> _looks; // Each figure keeps its look while the other is chosen.
	Vector3 _camPos;
	Vector3 _startCamPos;
	CamPos _nextCamPos = CamPos::CharaSelect_M;
	float _posTime = 0;
	bool _isAppearanceDefaultRot = true; // False once the player has turned the figure.
};
