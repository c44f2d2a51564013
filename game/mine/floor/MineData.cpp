/*
 * Collects a floor's cells and elements for the map, and looks up marker scales and places in
 * CellDatas.
 */
#include "game/mine/floor/MineData.h"

#include "game/masterdata/TableAccessor.h"
#include "masterdata/MineItemParam.h"

void MineData::AddCell(int32_t elm, int32_t cell, Vector3 pos, MineFloorCell::CellEventType eventType,
					   Id<ITEMPARAM> itemId) {
	CellDatas.push_back({elm, cell, pos, eventType, GetScale(itemId)});
}

void MineData::AddElm(int32_t elm, Vector3 pos, float rotate, ElmData::ElmType type,
					  std::vector<Vector3> connecterPos) {
	ElmDatas.push_back({elm, type, pos, rotate, std::move(connecterPos)});
}

int MineData::GetIconIndex(int32_t elm, int32_t cell) const {
	for (int i = 0; const CellData& data : CellDatas) {
		if (data.elmIndex == elm && data.cellIndex == cell) return i;
		i++;
	}
	return -1;
}

float MineData::GetScale(Id<ITEMPARAM> itemId) {
	for (const MINEITEMPARAM& row : *TableAccessor::MineItemParam()) {
		// The first matching row wins. Id 0 means no item and is kept from matching a row, so it
		// gets the scale of 1 below.
		if (itemId != 0 && int32_t(row.ItemParam) == itemId) return row.scale;
	}
	return 1;
}
