for look in pairs(EyeMoveParamPreset) do
	local function Toward(side) return look:find(side, 1, true) and 100 or 0 end
	Row(look) {
		upper = Toward 'Upper', lower = Toward 'Lower', left = Toward 'Left', right = Toward 'Right', time = 0.15,
	}
end
