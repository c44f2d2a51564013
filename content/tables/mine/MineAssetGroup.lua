-- Each set has its own pieces: one for each tier, and a hot one for the lower gold.
for set = 1, 6 do
	local function Pieces(...)
		local pieces = { ... }
		for i, piece in ipairs(pieces) do
			pieces[i] = ('Mine_%02d_%s'):format(set, piece)
		end
		return pieces
	end
	Row('Set_0' .. set) {
		rooms = Pieces('Room_8x8', 'Room_10x12', 'Room_16x16'), aisles = Pieces('Road', 'Road_L'),
		restRoom = Pieces('LakeRoom_8x8', 'LakeRoom_10x12', 'LakeRoom_16x16'),
		extends = Pieces('Extends_L', 'Extends_C'),
		holeEffect = 'EF_PITFALL_0' .. set, enviromentType = set == 6 and 'Mine_Volcano' or 'Mine',
	}
end
