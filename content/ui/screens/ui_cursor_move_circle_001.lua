Copy 'Assets/ui/hud/DestinationCursor.lua' 'DestinationCursor' {}
