-- Colours that shapes take by name while the game runs: Sphere { slot = 'leaf' }. Each has a dark and a light end.
-- There is room for sixteen of either kind.
local c = Include 'style/Palette'

-- The same for everybody. These are spring's; textures/seasons has the whole year.
Shared 'grass' { '#6FA047', '#A3C563' }
Shared 'leaf' { '#4C8443', '#A2C65E' }     -- broadleaves
Shared 'cherry' { '#EC9FB2', c.BlossomLight } -- a cherry's crown: blossom, green, red, snow
Shared 'maple' { '#5E9447', '#B5D06A' }    -- crowns that turn yellow: birch, willow, maple
Shared 'pine' { '#33634F', c.PineLight }
Shared 'hedge' { '#3F7440', '#86B254' }    -- bushes, hedges and turf
Shared 'stem' { c.LeafDark, c.LeafLight }  -- the green of flowers: gone in winter
Shared 'petal' { c.Pink, c.BlossomLight }  -- wild flowers in three colours: gone in winter
Shared 'petal2' { c.Gold, '#FBE38A' }
Shared 'petal3' { '#E9E6F2', c.White }
Shared 'reed' { '#6C9450', '#C3CF7A' }
Shared 'ripe' { c.Pumpkin, c.Amber }       -- what the neighbours grow: gone in winter
Shared 'ripe2' { c.Wheat, c.Yellow }

-- Each figure has its own.
Own 'skin' { c.Skin }
Own 'hair' { c.HairBrown }
Own 'eyes' { c.Eye }
Own 'cloth' { c.ClothBlue }
Own 'cloth2' { c.ClothCream }
Own 'cloth3' { c.ClothRed }
