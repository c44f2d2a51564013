-- Golden, unless it is asked for with two colours of its own.
local with = ... or {}
Material 'Starlight' { shader = 'Starlight', twoSided = true, _deepColor = with.deep, _brightColor = with.bright }
