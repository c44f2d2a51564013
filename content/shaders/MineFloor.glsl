// The floor of a room or an aisle of the mine. A pixel of the state texture tells each cell's state: 0 whole, 0.1 dug,
// 0.2 cracked over a hole, 1 fallen in. A floor without cells is all whole.
uniform sampler2D _MIneStateTexture;
uniform float _MIne_Divisions_X_MIneTiling = 0.0;
uniform float _MIne_Divisions_Y_MIneTiling = 0.0;
uniform vec4 _corner;                             // of the first cell: the world's x and z
uniform vec4 _steps = vec4(1.5, 0.0, 0.0, 1.5);   // to the next column, and to the next row

float StateAt(vec2 at) {
	vec2 cells = vec2(_MIne_Divisions_X_MIneTiling, _MIne_Divisions_Y_MIneTiling);
	return cells.x > 0.0 ? texture(_MIneStateTexture, (floor(at) + 0.5) / cells).r : 0.0;
}

// Pebbles, at most one a square: 1 on a pebble, 0 beside it.
float Pebble(vec2 p, float share) {
	float own = Hash(floor(p));
	vec2 middle = 0.3 + 0.4 * vec2(fract(own * 171.0), fract(own * 1130.0));
	return step(own + 0.001, share) * smoothstep(0.04, 0.0, length(fract(p) - middle) - 0.1 - 0.14 * fract(own * 570.0));
}

void Surface(inout Look look) {
	vec2 p = position.xz, from = p - _corner.xy;
	vec2 at = vec2(dot(from, _steps.xy), dot(from, _steps.zw)) / dot(_steps.xy, _steps.xy);
	vec2 fromMiddle = fract(at) - 0.5, outwards = (_steps.xy * fromMiddle.x + _steps.zw * fromMiddle.y);
	float grit = Noise(p * 6.0) * 0.6 + Noise(p * 17.0) * 0.4;

	look.color *= 0.8 + 0.16 * smoothstep(0.42, 0.5, Noise(p * 0.45) * 0.8 + grit * 0.2) + 0.1 * Noise(p * 1.6) + 0.08 * grit;
	vec2 gravel = p * 3.2 + Noise(p * 14.0) * 0.16;
	float share = 0.3 * smoothstep(0.45, 0.8, Noise(p * 0.6 + 5.0));
	look.color = mix(look.color * (1.0 - 0.3 * Pebble(gravel - vec2(0.0, 0.1), share)), look.color * 0.8 + 0.12, Pebble(gravel, share));

	float state = StateAt(at), reach = length(fromMiddle) + (grit - 0.5) * 0.1;
	if (state > 0.05 && state < 0.15) {
		// A hollow with a rim of spoil.
		float hollow = smoothstep(0.33, 0.27, reach), rim = smoothstep(0.47, 0.4, reach) - hollow;
		look.color *= 1.0 - hollow * (0.56 - reach * 0.6) + rim * (0.05 + 0.35 * grit);
		look.normal = normalize(look.normal + vec3(outwards.x, 0.0, outwards.y) * (rim * 0.7 - hollow * 1.4));
	} else if (state > 0.15 && state < 0.5) {
		float angle = atan(fromMiddle.y, fromMiddle.x) * 1.114 + Noise(p * 4.0) * 0.7;
		float crack = smoothstep(0.0, 0.03, (0.5 - reach) * 0.11 - abs(fract(angle) - 0.5) * reach);
		look.color *= (1.0 - 0.25 * smoothstep(0.48, 0.2, reach)) * (1.0 - 0.95 * max(crack, smoothstep(0.17, 0.14, reach)));
	}

	// A pit's edge is ragged, whichever cells it takes.
	if (StateAt(at + (vec2(Noise(p * 2.5), Noise(p * 2.5 + 9.0)) - 0.5) * 0.45) > 0.5) {
		look.color = vec3(0.015, 0.012, 0.02);
		look.lit = false;
	}
}
