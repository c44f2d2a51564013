-- The sun, the sky and the weather of a scene, which names its sun: Scene { sun = 'Sun Directional Light' }.
-- Where there is no player and no clock, copy it with = { isTitle = true, hour = 9 }.
local with = ...
with = type(with) == 'table' and with or {}

local DAY = 1200 -- seconds

-- Light may be brighter than white.
local function Bright(hex, factor)
	local color = {}
	for i = 1, 3 do color[i] = tonumber(hex:sub(2 * i, 2 * i + 1), 16) / 255 * factor end
	return color
end
local function Hours(dawn, day, evening, night) return { dawn = dawn, morning = day, evening = evening, night = night } end
local function Amounts(day, evening, night) return { morning = day, evening = evening, night = night } end
local function Ambient(sky, equator, ground) return { sky = sky, equator = equator, ground = ground } end

-- The sun is warm and what it doesn't reach is cool. Clouds take the sun away rather than the colour, and
-- the night stays bright enough to work in. The sun and the moon fade out at the horizon, so dawn and dusk
-- need as much light from the sky as a whole night has.
local sunlight = {
	fair = Hours(Bright('#FFDAB8', 1.02), Bright('#FFF2DA', 1.0), Bright('#FFC070', 1.2), '#7896EC'),
	rain = Hours('#8C94AC', '#98A8BA', '#A08E8C', '#5C76BC'),
	storm = Hours('#6A7C9E', '#7890AC', '#787498', '#5068A8'),
	snow = Hours('#BCA8A8', '#B8B2AC', '#CCA888', '#5C72B0'),
	snowStorm = Hours('#646880', '#6C7484', '#706878', '#3C4C7C'),
}
local fromAbove = {
	fair = Hours(Bright('#989ECA', 1.26), '#809ED0', Bright('#9486B4', 1.3), '#4C64C4'),
	rain = Hours('#90A4D0', '#9CB8DE', '#9094C4', '#5870C0'),
	storm = Hours('#6C88BC', '#7496C8', '#7078B0', '#5068B4'),
	snow = Hours('#8C98CC', '#94A8D0', '#908CC0', '#5064AC'),
}
local fromAround = {
	fair = Hours(Bright('#C0A69E', 1.32), '#9A9CAA', Bright('#BC8C80', 1.35), '#5058A4'),
	rain = Hours('#949CB8', '#A0B0C8', '#9890AC', '#5662A4'),
	storm = Hours('#7484A8', '#8096B4', '#7878A0', '#505C9C'),
	snow = Hours('#A4A0BC', '#AEB4C8', '#A898B0', '#56608F'),
}
local fromBelow = {
	fair = Hours(Bright('#98826C', 1.32), '#8C8268', Bright('#946048', 1.35), '#343A66'),
	rain = Hours('#5C606C', '#666E70', '#625A62', '#323A5C'),
	storm = Hours('#444C5C', '#4A565C', '#484456', '#2C3452'),
	snow = Hours('#9898B4', '#A4ACC0', '#9C90A8', '#4C5684'),
}
local haze = {
	fair = Hours('#F8D8E0', '#CFE4F0', '#FFC484', '#2C44B0'),
	rain = Hours('#8CA0C4', '#98B8D4', '#8C90B8', '#34489C'),
	storm = Hours('#4C6498', '#5078A8', '#505890', '#2C3C88'),
	snow = Hours('#C8C8E4', '#CCD8EC', '#C8B8D0', '#44549C'),
}

local lighting = EnvironmentLightingBehaviour {
	isTitle = with.isTitle or false, effectGroup = 'EffectGroup',

	skyAmbientColor = fromAbove, equatorAmbientColor = fromAround, groundAmbientColor = fromBelow,
	roomNightAmbient = Ambient('#9490A4', '#9C8C88', '#7C6858'),
	mineAmbient = Ambient('#30345C', '#3A364C', '#2A2632'),
	bustupAmbient = Ambient('#E8E4E4', '#E4D8D0', '#C4B4A4'),
	resultAmbient = Ambient('#7470B0', '#80709C', '#5C4C70'),
	fogColor = haze,
	fogDensity = { fair = 0.0014, rain = 0.006, storm = 0.011, snow = 0.006, snowStorm = 0.012 },

	skyColor = {
		fair = Hours('#8CA4DC', '#5AA6E0', '#6A70B4', '#101A48'),
		rain = Hours('#6C7894', '#7C90A4', '#68688A', '#161E3C'),
		snow = Hours('#A8B0D0', '#B4C4DC', '#A09CC0', '#242E58'),
	},
	equatorColor = {
		fair = Hours('#FFD4C4', '#CCE8F0', '#FFB068', '#2C3C7C'),
		rain = haze.rain, snow = haze.snow,
	},
	groundColor = { fair = haze.fair, rain = haze.rain, snow = haze.snow },
	skyIntensity = { fair = Amounts(1, 1, 1), rain = Amounts(0.95, 0.95, 1), snow = Amounts(1, 1, 1) },
	skyExponent1 = Amounts(0.6, 0.85, 0.55), skyExponent2 = Amounts(1, 1, 1),
	skyFogIntensity = { fair = 0.5, rain = 0.9, storm = 1, snow = 0.9, snowStorm = 1 },
	skyFogHeight = { fair = 0.05, rain = 0.25, storm = 0.5, snow = 0.3, snowStorm = 0.9 },

	sunColor = Hours('#FFE4D0', '#FFF4D0', '#FFC070', '#000000'),
	sunIntensity = Amounts(1, 1, 0),
	glowColor = {
		fair = Hours('#FFB8A0', '#FFE4B0', '#FF8838', '#30448C'),
		rain = haze.rain, snow = haze.snow,
		starbloom = Hours('#FFB8A0', '#FFE4B0', '#FF8838', '#9070E0'),
	},
	glowIntensity = {
		fair = Amounts(0.2, 0.45, 0.2), rain = Amounts(0.04, 0.04, 0), storm = Amounts(0, 0, 0),
		snow = Amounts(0.05, 0.05, 0), starbloom = Amounts(0.2, 0.5, 0.6),
	},
	moonColor = {
		fair = Hours(nil, '#FFFFFF', '#FFEEDC', '#FFF6D8'),
		starbloom = Hours(nil, '#FFFFFF', '#FFE4C0', '#FFE29C'),
	},
	moonIntensity = { fair = Amounts(0, 0.35, 1), starbloom = Amounts(0, 0.7, 1) },

	cloud1Color = {
		fair = Hours('#FFE0DC', '#FFFCF4', '#FFC8A0', '#3C4C88'),
		rain = Hours('#98A0B4', '#A8B4C0', '#9892A4', '#2C3658'),
		storm = Hours('#5C667C', '#687682', '#5E5C72', '#222A44'),
		snow = Hours('#DCD8E8', '#E8EEF4', '#D8C8D4', '#404C78'),
	},
	cloud2Color = {
		fair = Hours('#C4B0D0', '#D8E0F0', '#B080A0', '#242E60'),
		rain = Hours('#707A92', '#7E8C9C', '#706E88', '#1C2442'),
		storm = Hours('#3A4458', '#444F5E', '#3C3C52', '#14182E'),
		snow = Hours('#B0B0CC', '#BCC8DA', '#ACA0BC', '#2C3660'),
	},
	cloud3Color = {
		fair = Hours('#FFD8D8', '#FFFFFF', '#FFB088', '#38488C'),
		rain = haze.rain, storm = haze.storm, snow = haze.snow,
	},
	cloudGlowIntensity = { fair = 0.6, rain = 0.1, snow = 0.2 },
	maxCloudScrollSpeed = 0.1,
}

-- The sun's course is turned so that it rises in the east, and leans south so that it always stands high
-- enough to light the ground and the fronts of the houses.
Object 'Sky' {
	Object 'Course' {
		rotation = {24, 180, 0},
		Object 'Enviroment_Control' {
			CustomShaderBehaviour { param = 'Assets/Environment_Light/CustomShaderParam.lua' },
			lighting,
			ReflectionProbeUpdate {
				suny = Hours(nil, '#BFE0EE', '#F4C8A8', '#4C60A8'),
				rain = '#8C9CB0', storm = '#5C6C80', snow = '#C8D4E4', resultScreen = '#7470B0',
			},
			Object 'Sun Directional Light' {
				Light { kind = 'Sun' },
				SunLightControl {
					timeOfDaySeconds = DAY, updateTimer = ((with.hour or 6) - 6) % 24 / 24 * DAY,
					rotateXAdjustment = 2, lightFadeRotate = 11, shadeControlRotateY = -56,
					lightColor = sunlight,
					roomLighRate = 0.98, roomLightColor = '#DCBC94', mineLightColor = '#5E5250',
					resultLightColor = '#E4D4FF',
				},
			},
		},
	},
	Object 'EffectGroup' {},
	Object 'Air' { SceneAtmosphere { atmosphere = { fog = true, sky = 'Assets/materials/Sky.lua' } } },
	Object 'Pause Lighting' {
		EnvironmentPauseLighting {
			uiLight = 'UI Light',
			modelView = {
				ambient = Ambient('#B4BCD0', '#C0B8B4', '#A09480'),
				lightColor = '#F4E8D4', lightRotation = {35, 24, 0},
			},
		},
		Object 'UI Light' { Light { kind = 'Sun', shadowStrength = 0.5 } },
	},
}
