local function IsAnimal(row) return row >= CharacterAsset.Caf_01 end

for key, row in pairs(CharacterAsset) do
	if row > 0 then
		Row(key) { template_name = 'Assets/models/' .. (IsAnimal(row) and 'animals/' or 'people/') .. key .. '.prefab' }
	end
end
