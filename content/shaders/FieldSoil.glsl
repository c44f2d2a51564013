// The soil of fields, which wears the season: petals, straw, leaves or drifts of snow lie on it.
uniform sampler2D _soil;   // one colour
uniform sampler2D _litter; // of petals or leaves; the more opaque, the more of them lie there
uniform float _rows = 0.0; // how deep it has been ploughed

// A leaf here and there: 1 on one and 0 beside it, and a number of its own.
vec2 Fallen(vec2 p, float share) {
	float own = Hash(floor(p)), turn = own * 97.0;
	vec2 at = fract(p) - 0.3 - 0.4 * vec2(fract(own * 17.0), fract(own * 113.0));
	at = mat2(cos(turn), sin(turn), -sin(turn), cos(turn)) * at;
	return vec2(step(own, share) * smoothstep(0.17, 0.14, length(at * vec2(1.0, 1.9))), own / max(share, 0.01));
}

void Surface(inout Look look) {
	vec2 p = position.xz;
	float clods = Noise(p * 9.0) * 0.6 + Noise(p * 23.0) * 0.4, broad = Noise(p * 1.3);
	float row = sin(p.y * 6.2832 + (clods - 0.5) * 0.8);
	vec3 soil = texture(_soil, vec2(0.5)).rgb * (0.93 + 0.08 * clods + 0.06 * broad + 0.1 * row * _rows);

	vec4 litter = texture(_litter, vec2(0.5));
	vec2 leaf = Fallen(p * 1.9, litter.a);
	soil = mix(soil, litter.rgb / max(litter.a, 0.01) * (0.8 + 0.25 * leaf.y), leaf.x);

	// Snow lies in drifts, so that the marks of tiles can be seen between them.
	float drift = Noise(p * 1.5 + 3.0) * 0.55 + Noise(p * 4.1) * 0.35 + Noise(p * 9.0) * 0.1 - 0.08 * row * _rows;
	soil = mix(soil, vec3(0.90, 0.93, 0.97), smoothstep(0.56, 0.65, drift) * _snow);

	look.color = soil * (1.0 - 0.16 * _wetness * (1.0 - _snow));
	look.normal = normalize(look.normal - vec3(0.0, 0.0, 0.3 * cos(p.y * 6.2832)) * _rows);
	look.shine = 0.15 * _wetness * clods;
	look.glow = vec3(0.0);
}
