-- Hay lands in a trough, and its chaff rises.
local c = Include 'style/Palette'
local look = Include 'effects/Looks'
Object 'EF_FEED_02' { look.Dust { radius = 0.25, color = '#EFE6B0C0', endColor = '#F4EAD600' },
	Object 'Stalks' { look.Crumbs { bursts = {{ count = 10 }}, speed = {1.2, 2}, color = '#D9DC84', endColor = c.Wheat } } }
