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
-- the night stays bright enough to work in.
local sunlight = {
	fair = Hours(Bright('#FFD2B4', 1.02), Bright('#FFF0D2', 1.06), Bright('#FFA552', 1.28), '#7C98D8'),
	rain = Hours('#777C8C', '#848E98', '#857A78', '#4A5C88'),
	storm = Hours('#4E586A', '#586672', '#5A5462', '#3C4A70'),
	snow = Hours('#A89CA4', '#ABAEB4', '#B89C8C', '#566894'),
	snowStorm = Hours('#5C6274', '#666E7C', '#6A6474', '#404E74'),
}
local fromAbove = {
	fair = Hours('#8C98D0', '#849FCC', '#8A7CAE', '#4A60A6'),
	rain = Hours('#8492B4', '#94A8C2', '#8686A8', '#4C5E96'),
	storm = Hours('#62769A', '#6C869E', '#66698E', '#445484'),
	snow = Hours('#A0A8D0', '#AEBEDA', '#A29CC4', '#5668A4'),
}
local fromAround = {
	fair = Hours('#A08EAA', '#9A9CAA', '#A8808A', '#48528E'),
	rain = Hours('#808698', '#8E98A6', '#847C90', '#465280'),
	storm = Hours('#5E6A82', '#667886', '#625F7A', '#3E4972'),
	snow = Hours('#A4A0BC', '#AEB4C8', '#A898B0', '#56608F'),
}
local fromBelow = {
	fair = Hours('#7C6C7A', '#8C8268', '#8C6450', '#343A66'),
	rain = Hours('#5C606C', '#666E70', '#625A62', '#323A5C'),
	storm = Hours('#444C5C', '#4A565C', '#484456', '#2C3452'),
	snow = Hours('#9898B4', '#A4ACC0', '#9C90A8', '#4C5684'),
}
local haze = {
	fair = Hours('#F0CCD0', '#CFE4F0', '#FFB27A', '#26346C'),
	rain = Hours('#8E98AC', '#A0B0BC', '#8E8A9E', '#2C385C'),
	storm = Hours('#566278', '#62747F', '#585870', '#222C48'),
	snow = Hours('#D2D0E4', '#E0E8F2', '#D0C0D0', '#44527E'),
}

local lighting = EnvironmentLightingBehaviour {
	isTitle = with.isTitle or false, effectGroup = 'EffectGroup',

	skyAmbientColor = fromAbove, equatorAmbientColor = fromAround, groundAmbientColor = fromBelow,
	roomNightAmbient = Ambient('#9C8C8C', '#A08874', '#7C6450'),
	mineAmbient = Ambient('#5C5C80', '#645868', '#4C4044'),
	bustupAmbient = Ambient('#E8E4E4', '#E4D8D0', '#C4B4A4'),
	resultAmbient = Ambient('#7470B0', '#80709C', '#5C4C70'),
	fogColor = haze,
	fogDensity = { fair = 0.0014, rain = 0.011, storm = 0.017, snow = 0.012, snowStorm = 0.034 },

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

	sunColor = Hours('#FFE4D0', '#FFF4D0', '#FFC070', '#000000'), sunIntensity = Amounts(1, 1, 0),
	glowColor = {
		fair = Hours('#FFB8A0', '#FFE4B0', '#FF8838', '#30448C'), rain = haze.rain, snow = haze.snow,
		starbloom = Hours('#FFB8A0', '#FFE4B0', '#FF8838', '#9070E0'),
	},
	glowIntensity = {
		fair = Amounts(0.2, 0.45, 0.2), rain = Amounts(0.04, 0.04, 0), storm = Amounts(0, 0, 0), snow = Amounts(0.05, 0.05, 0),
		starbloom = Amounts(0.2, 0.5, 0.6),
	},
	moonColor = { fair = Hours(nil, '#FFFFFF', '#FFEEDC', '#FFF6D8'), starbloom = Hours(nil, '#FFFFFF', '#FFE4C0', '#FFE29C') },
	moonIntensity = { fair = Amounts(0, 0.35, 1), starbloom = Amounts(0, 0.7, 1) },

	cloud1Color = {
		fair = Hours('#FFE0DC', '#FFFCF4', '#FFC8A0', '#3C4C88'), rain = Hours('#98A0B4', '#A8B4C0', '#9892A4', '#2C3658'),
		storm = Hours('#5C667C', '#687682', '#5E5C72', '#222A44'), snow = Hours('#DCD8E8', '#E8EEF4', '#D8C8D4', '#404C78'),
	},
	cloud2Color = {
		fair = Hours('#C4B0D0', '#D8E0F0', '#B080A0', '#242E60'), rain = Hours('#707A92', '#7E8C9C', '#706E88', '#1C2442'),
		storm = Hours('#3A4458', '#444F5E', '#3C3C52', '#14182E'), snow = Hours('#B0B0CC', '#BCC8DA', '#ACA0BC', '#2C3660'),
	},
	cloud3Color = { fair = Hours('#FFD8D8', '#FFFFFF', '#FFB088', '#38488C'), rain = haze.rain, storm = haze.storm, snow = haze.snow },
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
				suny = Hours(nil, '#BFE0EE', '#F4C8A8', '#4C60A8'), rain = '#8C9CB0', storm = '#5C6C80', snow = '#C8D4E4', resultScreen = '#7470B0',
			},
			Object 'Sun Directional Light' {
				Light { kind = 'Sun' },
				SunLightControl {
					timeOfDaySeconds = DAY, updateTimer = ((with.hour or 6) - 6) % 24 / 24 * DAY,
					rotateXAdjustment = 2, lightFadeRotate = 2, shadeControlRotateY = -56,
					lightColor = sunlight,
					roomLighRate = 0.9, roomLightColor = '#E8BC84', mineLightColor = '#D8B488', resultLightColor = '#E4D4FF',
				},
			},
		},
	},
	Object 'EffectGroup' {},
	Object 'Air' { SceneAtmosphere { atmosphere = { fog = true, sky = 'Assets/materials/Sky.lua' } } },
	Object 'Pause Lighting' {
		EnvironmentPauseLighting {
			uiLight = 'UI Light',
			modelView = { ambient = Ambient('#B4BCD0', '#C0B8B4', '#A09480'), lightColor = '#F4E8D4', lightRotation = {35, 200, 0} },
		},
		Object 'UI Light' { Light { kind = 'Sun', shadowStrength = 0.5 } },
	},
}
