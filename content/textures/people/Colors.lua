-- The swatch of a skin, a hair or an eye colour: C is its lit side, S its shade.
local _, part, side, number = ...
local Paint = Include 'models/people/kit/Paint'
local choices = Include 'tables/shared/Looks'

local colors = part == 'Hair' and choices.hairs or part == 'Eye' and choices.eyes or choices.skins
local color = colors[tonumber(number) % #colors + 1]
if side == 'S' then color = part == 'Hair' and Paint.Darker(color, 0.35) or Paint.Mix(color, '#C9564A', 0.3) end
Swatch { color, color }
