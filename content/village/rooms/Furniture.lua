-- The player's furniture is made when the room starts, as the saved choices say.
return function() return Object 'Furniture' { FurnitureCustomize {} } end
