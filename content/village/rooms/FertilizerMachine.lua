-- In every house it stands against the wall on the bed's side.
local v = Include 'tables/shared/Village'
local Machine = Include 'models/machines/FertilizerMachine'

return function(key) return Machine { v[key].size[1] / 2 + 0.35, 0, -2.1 } end
