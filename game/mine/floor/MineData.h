#pragma once

#include "game/mine/floor/MineFloorCell.h"

// A floor of the mine as the dowsing map knows it. Places are the world's, and turns are degrees of yaw.
struct MineData {
	// A cell with a hidden item.
	struct CellData {
		int32_t elmIndex, cellIndex;
		Vector3 pos;
		MineFloorCell::CellEventType eventType;
		float scale; // scale of its marker
	};
	struct ElmData {
		enum class ElmType : int32_t { room, aisle, Laisle };

		int32_t ElmIndex;
		ElmType Type;
		Vector3 Position;
		float Rotate;
		std::vector<Vector3> ConnecterPos; // positions of the open connecters
	};
	struct ExtendData {
		int32_t ElmIndex;
		CellOffset Min, Max;
		Vector3 Position;
		float Rotate;
	};

	void AddCell(int32_t elm, int32_t cell, Vector3 pos, MineFloorCell::CellEventType eventType, Id<ITEMPARAM> itemId);
	void AddElm(int32_t elm, Vector3 pos, float rotate, ElmData::ElmType type, std::vector<Vector3> connecterPos);
	void AddExtends(const ExtendData& data) { ExtendsData.push_back(data); }
	int GetIconIndex(int32_t elm, int32_t cell) const; // the place in CellDatas; -1 for a cell that hides nothing
	static float GetScale(Id<ITEMPARAM> itemId);

	Vector2 CellSize = {1, 1};
	std::vector<CellData> CellDatas;
	std::vector<ElmData> ElmDatas;
	std::vector<ExtendData> ExtendsData;
};
