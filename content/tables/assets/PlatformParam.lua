-- Crisp shadows near the player; rooms are small.
for key in pairs(PlatformParam) do
	Row(key) {
		Shadow = {
			{ ShadowResolution = 2048, Split1 = 12, Split2 = 30 }, { ShadowResolution = 2048, Split1 = 6, Split2 = 15 },
		},
	}
end
