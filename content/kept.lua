-- What takes long to make and is wanted again and again stays once it is loaded, so that leaving a house doesn't
-- build the village anew. Each line is how such keys begin.
Keep 'Assets/village/'
Keep 'Assets/Scenes/Area_001'
Keep 'Assets/navigation/'
Keep 'Assets/Prefab/3D/Stage/'
Keep 'Assets/Scenes/PCR'
for _, folder in ipairs { 'people', 'animals', 'trees', 'nature' } do Keep('Assets/models/' .. folder .. '/') end
for _, screen in ipairs(Include 'tables/shared/SlowScreens') do Keep('Assets/ui/screens/' .. screen) end
