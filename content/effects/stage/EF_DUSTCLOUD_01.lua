-- Earth has moved.
local look = Include 'effects/Looks'
Object 'EF_DUSTCLOUD_01' {
	look.Dust { bursts = {{ count = 26 }}, life = {0.9, 1.6}, size = {0.3, 0.55}, speed = {0.5, 1.4}, radius = 0.5 },
}
