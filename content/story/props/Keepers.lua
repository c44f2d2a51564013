-- The stars, and the things that their keepers have kept them in, facing +z. LuaScript/Modules/Props.lua has their names.
local name, number = ...
local c, s = Include 'style/Palette', Include 'models/parts/Simple'
local look, Shining = Include 'effects/Looks', Include 'story/props/Shining'

local STARLIGHT = '#FFE27A'

local function Sparks(height, radius)
	return Object 'Sparks' {
		position = {0, height, 0},
		look.Sparkles { loop = true, rate = 6, bursts = {}, life = {0.8, 1.4}, radius = radius * 1.6 },
	}
end

local function Steam(height)
	return Object 'Steam' {
		position = {0, height, 0},
		ParticleSystem {
			rate = 4, life = {1.5, 2.5}, speed = 0.35, size = {0.2, 0.35}, angle = 8, radius = 0.2,
			color = '#FFFFFF55', endColor = '#FFFFFF00', sizeOverLife = {{0, 0.6}, {1, 2}},
		},
	}
end

local function FivePoints(radius, at)
	local outline = s.Times(10, function(i)
		local angle, reach = math.rad(90 + i * 36), i % 2 == 0 and radius or radius / 2
		return {math.cos(angle) * reach, math.sin(angle) * reach}
	end)
	return { s.Cut(outline, 0.45 * radius, at, STARLIGHT, { round = 0.025, glow = 0.9 }) }
end

local function Star()
	return FivePoints(0.2, {0, 0.17, 0}), { Sparks(0.17, 0.18), Shining(0.17, 0.5) }
end

-- The same, as it lies in somebody's hands.
local function HeldStar()
	return FivePoints(0.15, {0, 0.07, 0.1}), { Sparks(0.07, 0.16), Shining(0.07, 0.4) }
end

local function Bottle()
	return {
		s.Turned({{0, 0}, {0.27, 0}, {0.3, 0.1}, {0.3, 0.52}, {0.12, 0.72}, {0.11, 0.88}, {0.14, 0.9}, {0.09, 0.9}},
			{0, 0, 0}, c.Violet, { topColor = STARLIGHT, sides = 16, shine = 0.9, glow = 0.4 }),
		s.Box({0.26, 0.2, 0.02}, {0, 0.2, 0.295}, c.Paper),
		s.Box({0.16, 0.025, 0.02}, {0, 0.29, 0.3}, c.Ink),
	},
		{ Sparks(0.9, 0.08), Shining(0.5, 1) }
end

-- Eight empty ones in a crate, as the Night Office unpacks them.
local function EightBottles()
	return {
		s.Box({1.3, 0.04, 0.62}, {0, 0.02, 0}, c.WoodDark),
		s.Pair(function(side)
			return {
				s.Times(2, function(i) return s.Box({1.34, 0.09, 0.04}, {0, i * 0.13 - 0.07, side * 0.32}, c.WoodLight) end),
				s.Times(2, function(i) return s.Box({0.04, 0.09, 0.64}, {side * 0.66, i * 0.13 - 0.07, 0}, c.WoodLight) end),
			}
		end),
		s.Times(8, function(i)
			local place = {(i - 1) % 4 * 0.31 - 0.465, 0.05, i > 4 and 0.14 or -0.14}
			return s.Turned({{0, 0}, {0.12, 0}, {0.13, 0.05}, {0.13, 0.3}, {0.05, 0.42}, {0.05, 0.53}, {0.06, 0.54}, {0.04, 0.54}},
				place, c.Violet, { sides = 12, shine = 0.9, topColor = c.Sky })
		end),
	}
end

local function Cork() return { s.Post(0.085, 0.16, {0, 0, 0}, c.WoodLight, { top = 0.1, round = 0.02 }) } end

local function Nest()
	return {
		s.Ball({0.95, 0.2, 0.95}, {0, 0.07, 0}, '#9C4A55'),
		s.Times(4, function(i) return s.At({0, 0.06, 0}, i * 90 + 45, s.Ball(0.05, {0, 0, 0.5}, c.Gold)) end),
		s.Times(12, function(i)
			return s.At({0, 0.16, 0}, i * 30, s.Rod({{-0.14, 0, 0.26}, {0.14, 0.03, 0.3}}, 0.022, c.Wheat))
		end),
	}
end

local function Pot()
	return {
		s.Turned({{0.15, 0}, {0.32, 0.1}, {0.36, 0.28}, {0.3, 0.44}, {0.35, 0.48}, {0.3, 0.49}, {0.29, 0.42}},
			{0, 0, 0}, '#8C4A2E', { topColor = c.Rust, sides = 16, shine = 0.6 }),
		s.Post(0.3, 0.02, {0, 0.42, 0}, '#B9A27A'),
		s.Rod({{0.1, 0.4, 0}, {0.34, 0.85, -0.1}}, 0.02, c.WoodLight),
	}, Steam(0.5)
end

-- It hangs from a hand.
local function SockWith(toe)
	return {
		s.Times(5, function(i) return s.Post(0.085, 0.08, {0, i * 0.08 - 0.42, 0.1}, s.Nth({c.ClothRed, c.ClothCream}, i)) end),
		s.Ball({0.22, 0.22, 0.2}, {0, -0.37, 0.1}, c.ClothRed), toe,
	}
end

-- There is a bulge in its toe.
local function Sock()
	return SockWith(s.Ball({0.34, 0.25, 0.24}, {-0.15, -0.39, 0.1}, '#FFC46A', { glow = 0.7 })),
		{ Sparks(-0.4, 0.15), Shining(-0.35, 0.8) }
end

local function EmptySock() return SockWith(s.Ball({0.28, 0.17, 0.19}, {-0.11, -0.42, 0.1}, c.ClothCream)) end

-- What Toni has carried about is in there all the same.
local function Marble()
	return { s.Ball(0.085, {0, 0.07, 0.1}, '#7FB8E0', { shine = 0.9, glow = 0.3 }), FivePoints(0.07, {0, 0.07, 0.17}) },
		{ Sparks(0.07, 0.16), Shining(0.07, 0.4) }
end

-- It drives toward +x.
local function Bus()
	local function Side(z)
		return {
			s.Times(4, function(i)
				return s.Soft({0.62, 0.55, 0.06}, {i * 0.8 - 2.35, 1.3, z * 0.88}, c.Sky, { shine = 0.9 })
			end),
			s.Pair(function(x)
				return {
					s.Plate(0.38, 0.22, {x * 1.4, 0.38, z * 0.85 - 0.11}, c.HairDark),
					s.Plate(0.18, 0.28, {x * 1.4, 0.38, z * 0.85 - 0.14}, c.ClothCream),
				}
			end),
			s.Ball(0.12, {2.5, 0.95, z * 0.5}, c.Window, { glow = 0.6 }),
		}
	end
	return {
		s.Soft({4, 0.9, 1.8}, {-0.2, 0.35, 0}, c.ClothGreen, { round = 0.15 }),
		s.Soft({3.9, 1, 1.76}, {-0.25, 1.1, 0}, c.ClothCream, { round = 0.25 }),
		s.Soft({0.9, 0.75, 1.3}, {2.05, 0.4, 0}, c.ClothGreen, { round = 0.2 }),
		s.Soft({0.06, 0.55, 1.3}, {1.7, 1.3, 0}, c.Sky, { shine = 0.9 }),
		s.Soft({0.12, 0.12, 1.6}, {2.55, 0.35, 0}, c.Steel),
		s.Pair(Side),
		s.Soft({0.8, 0.3, 0.6}, {-1, 2.1, 0.1}, c.Leather),
		s.Soft({0.5, 0.25, 0.5}, {0.1, 2.1, -0.2}, c.ClothRed),
	}
end

local function Letters()
	return {
		s.Times(22, function(i)
			return s.Box({0.42, 0.028, 0.3}, {i * 7 % 5 * 0.012 - 0.024, i * 0.032 - 0.03, 0},
				s.Nth({c.Paper, c.PaperShade, c.PaperEdge}, i), { turn = {0, i * 37 % 24 - 12, 0} })
		end),
		s.Box({0.025, 0.72, 0.35}, {0, 0, 0}, c.ClothBlue),
		s.Ball({0.16, 0.07, 0.07}, {0, 0.74, 0}, c.ClothBlue),
	}
end

local function Hearth()
	return {
		s.Times(9, function(i)
			return s.At({0, 0, 0}, i * 40,
				s.Ball({0.34, 0.3, 0.26}, {0, 0.12, 0.42}, c.StoneDark, { topColor = c.Stone, stray = 0.03, seed = i }))
		end),
		s.Times(6, function(i)
			return s.At({0, 0, 0}, i * 60, s.Post(0.12, 0.4 + i % 2 * 0.1, {0, 0.02, 0.26}, c.Orange,
				{ top = 0.01, topColor = c.Yellow, glow = 1 }))
		end),
	},
		{ Sparks(0.3, 0.35), Shining(0.35, 1) }
end

-- A young banana palm in a muffler.
local function Palm()
	return {
		s.Post(0.13, 1.5, {0, 0, 0}, c.BarkPale, { top = 0.09 }),
		s.Times(8, function(i)
			return s.Ball({0.38, 0.18, 0.38}, {0, 0.12 + i * 0.13, 0}, s.Nth({c.ClothRed, c.ClothCream}, i))
		end),
		s.Box({0.14, 0.5, 0.04}, {0.14, 0.65, 0.2}, c.ClothRed, { turn = {0, 0, 12} }),
		s.Times(7, function(i)
			return s.At({0, 1.45, 0}, i * 51, Leaf {
				length = 1, width = 0.36, segments = 5, bend = 85,
				turn = {45, 0, 0}, color = c.LeafDark, topColor = c.LeafLight,
			})
		end),
		s.Times(4, function(i)
			return s.Rod({
				{i * 0.05 - 0.12, 1.42, 0.12}, {i * 0.07 - 0.17, 1.32, 0.22}, {i * 0.07 - 0.17, 1.2, 0.2},
			}, 0.03, c.Yellow)
		end),
	}
end

local made = ({
	Star, Bottle, Nest, Pot, Sock, Bus, Letters, Hearth, Palm, [15] = HeldStar, [16] = Cork, nsi_01_02 = EightBottles,
	ncp_01_02 = EmptySock, ncp_01_03 = Marble,
})[tonumber(number) or number]
local shapes, more = made()
local shines = made == Star or made == HeldStar or made == Bottle or made == Sock or made == Marble

Object(name) {
	MeshRenderer { castsShadow = not shines, mesh = Shapes { floats = true, table.unpack(shapes) } }, more or {},
}
