local v = Include 'tables/shared/Village'

Recipe 'PC%a+_Lv%d' 'navigation/Room'
for _, building in ipairs(v.Buildings) do Recipe(building.key) 'navigation/Room' end
