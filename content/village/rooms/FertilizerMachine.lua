-- In every house it stands against the wall on the bed's side.
local v = Include 'tables/shared/Village'

return function(key) return Copy 'Assets/models/machines/FertilizerMachine.lua' { position = {v[key].size[1] / 2 + 0.35, 0, -2.1} } end
