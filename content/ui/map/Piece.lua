-- The picture of one of Pieces.lua.
local _, key = ...
local piece, metre = Include('ui/map/Pieces')[key], Include('village/map/Sheet').metre
local x0, z0, x1, z1 = table.unpack(piece.box)

return Svg(('<svg xmlns="http://www.w3.org/2000/svg" width="%g" height="%g" viewBox="%g %g %g %g">%s</svg>')
	:format((x1 - x0) * metre, (z1 - z0) * metre, -x1, z0, x1 - x0, z1 - z0, piece.Draw()))
