-- In every barn it stands beside the door.
return { Copy 'Assets/models/machines/FeedMachine.lua' { position = {2.3, 0, -0.6} } }
