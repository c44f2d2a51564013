#pragma once

#include "engine/base/Math.h"
#include "engine/base/Task.h"
#include "game/farm/FurrowInfo.h"
#include "game/gimmick/stone/IStone.h"
#include "game/masterdata/Id.h"

#include <memory>
#include <vector>

class SceneObject;
struct CROPPRODUCT;
struct FARMITEMPARAM;
struct STAGEOBJECTMODEL;
namespace keys::ItemParam {
enum Defs : int32_t;
}
namespace keys::MsgId {
enum Defs : int32_t;
}
namespace keys::StageObjectModel {
enum Defs : int32_t;
}

namespace farm {

class CropFieldController;

// Items that the player has got for the first time.
using NewItems = std::vector<keys::ItemParam::Defs>;

// One tile of a field in the scene. It shows the model for its saved record, says which work is possible
// there, and does the tile's part of that work. The field calls it, and only for work that is possible.
class Furrow final : public IStone, public std::enable_shared_from_this<Furrow> {
public:
	Furrow(CropFieldController& owner, std::shared_ptr<::FurrowInfo> info, TilePos pos);

	::FurrowInfo& FurrowInfo() const { return *_furrowInfo; }
	TilePos Pos() const { return _pos; }
	int32_t Index() const;
	Vector3 CenterPos() const { return _centerPos; }
	bool IsOutline() const { return _isOutline; }
	// The tile that shows the model, and takes the blows, for the whole block of an obstacle.
	Furrow& Carrier();
	const Furrow& Carrier() const { return const_cast<Furrow*>(this)->Carrier(); }
	Ref<SceneObject> Obj() const { return Carrier()._obj; } // none on bare ground, and beside the middle of a giant
	Vector3 GetCursorOffset() const;
	bool IsExistCollider() const { return _furrowInfo->IsStone() || _furrowInfo->IsFence(); }

	// Loads and shows the model for the record. A later call cancels an earlier one.
	Task<> Load();
	void OnDayFinished();
	void SetNight(bool isNight);
	void SetWarning(bool active); // the model blinks
	void DestroyModel();

	// Which work is possible.
	bool IsEnableAction(CropAction action, evet::EventUndone& undone) const;
	bool IsEnableHarvest() const;
	bool IsEnableWaterIgnoreWaterCount() const;
	using IStone::IsEnableCrush;
	bool IsEnableCrush(evet::EventUndone& undone) const override;
	keys::StoneParam::Defs GetStoneParam() const override;

	// The work.
	void Plant(Id<ITEMPARAM> seed);
	void Fertilize(Id<ITEMPARAM> fertilizer);

	// The player reaches for the crop: until it is harvested, or the work ends without that, its model stays.
	void PreHarvest() { _requestedHarvest = true; }
	void CancelHarvest();
	NewItems Harvest();
	void KillCrop();
	NewItems Weeding();
	// Both strike once.
	bool CrushStone(); // true when the stone has broken
	bool CutTree();    // true when the stump is gone, which a tree leaves
	void Clear();

	// Fences and sprinklers. A corner post takes its shape from the rails beside it.
	Task<> SetUpFarmItem(Id<FARMITEMPARAM> farmItem, Direction direction);
	Task<> UnSetUpFarmItem();
	Task<> ResetFenceCorner();

	// The name of the crop's product, without stars.
	keys::MsgId::Defs GetProductNameId() const;
	keys::ItemParam::Defs GetObstacleItemId() const;

	void OnDisplayInfo() const;

private:
	keys::StageObjectModel::Defs WantedModel() const;
	keys::StageObjectModel::Defs GetModelIdWithTransformCheck() const;
	bool CarriesModel() const;
	bool IsEnableTimeZone() const;
	Task<> LoadImpl(keys::StageObjectModel::Defs model);
	void FitOutModel();
	bool AddTouchBody();
	void AddFarmItemScript();
	void UpdateCropLight();
	void Refresh();

	keys::ItemParam::Defs LotHarvestItemId(Id<CROPPRODUCT> product) const;
	void GiveProduct(Id<CROPPRODUCT> product, NewItems& newItems);
	void Regrow();

	bool IsRail(TilePos step, bool alongRow) const;
	int32_t FenceCornerMask() const;
	Task<> ResetCornersBeside(Direction direction);

	Ref<CropFieldController> _owner;
	std::shared_ptr<::FurrowInfo> _furrowInfo;
	TilePos _pos;
	Vector3 _centerPos;
	Ref<SceneObject> _obj;
	keys::StageObjectModel::Defs _modelId{}; // of _obj, or of the model that is loading
	uint32_t _loadSerial = 0;
	int32_t _sumDamage = 0; // damage to the stone that hasn't dropped items yet
	bool _isOutline;
	bool _isNight;
	bool _requestedHarvest = false;
};

} // namespace farm
