#pragma once

#include "engine/base/Task.h"
#include "masterdata/CharacterCustomize.h"
#include "masterdata/CharacterParam.h"
#include "masterdata/CustomizeTexturePath.h"

#include <memory>
#include <vector>

class Material;
class SceneObject;

namespace chara {

// Gives the player and the player's children the skin, hair and eyes that the profile names. It colours the slots
// of the model's own materials; everybody else keeps the colours of their model. Hold it by a shared_ptr.
class CharaCustomizeController : public std::enable_shared_from_this<CharaCustomizeController> {
public:
	enum class CustomizeType { Player, MobNpc, Child };

	void Initialize(Ref<SceneObject> owner); // for the character on that object
	void Initialize(Ref<SceneObject> owner, CHARACTERPARAM::Defs characterParam);
	void OnDestroy();

	// The first changes all three side by side, the second one after the other.
	void ChangeAll();
	Task<> ChangeAllAsync();
	bool IsChanging() const { return _changeCount > 0; }
	bool IsChangingAll() const { return _changeCount > 0 || _changeSubCount > 0; }

	// The choices that hold for this character; 0 for a number that is no choice.
	int32_t GetSkinIndex() const;
	int32_t GetHairIndex() const;
	int32_t GetEyeIndex() const;
	CHARACTERCUSTOMIZE::Defs GetHairCustomId() const; // some outfits have hair of their own

	static int32_t GetPlayerSkinIndex();
	static int32_t GetPlayerHairIndex();
	static int32_t GetPlayerEyeIndex();
	static int32_t GetPlayerFashionIndex();
	static int32_t GetChildSkinIndex();
	static int32_t GetChildHairIndex();
	static int32_t GetChildEyeIndex(); // depends on the spouse

private:
	Task<> ChangeSkin();
	Task<> ChangeHair();
	Task<> ChangeEye();
	// Colours a slot of the figure's shapes from the swatch of its shade to that of its lit side.
	Task<> ChangeTexture(const char* slot, CUSTOMIZETEXTUREPATH::Defs shade, CUSTOMIZETEXTUREPATH::Defs lit);
	int32_t ByType(int32_t (*player)(), int32_t (*child)()) const;

	CancellationTokenSource _cancelTokenSource;
	std::vector<Ref<Material>> _material; // the renderers own them
	CHARACTERCUSTOMIZE::Defs _customId = CHARACTERCUSTOMIZE::None;
	CHARACTERPARAM::Defs _characterParam = CHARACTERPARAM::None;
	CustomizeType _type = CustomizeType::MobNpc;
	int _changeCount = 0;    // changes of skin, hair or eyes that are under way
	int _changeSubCount = 0; // number of swatches that are being loaded
	int _generation = 0;     // counts the calls to change all, so that a late swatch doesn't replace a newer one
};

} // namespace chara
