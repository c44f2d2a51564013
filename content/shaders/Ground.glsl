// The ground of a land. Its vertices say how far inside of a path (red), cobbles (green), sand (blue) and
// soil (u) they lie, and how far from water (v); everything finer is drawn here.
uniform vec4 _sharedSlots[32]; // the first slot is the grass
uniform sampler2D _swatch;     // the season's colours, which a SharedSwatch hands to the slots

float Metres(float inside) { return (inside - 0.5) * 4.0; }

// Round marks, at most one a cell: how near to the middle of one, and a number of its own.
vec2 Dabs(vec2 p, float share) {
	vec2 cell = floor(p);
	float own = Hash(cell);
	vec2 middle = 0.3 + 0.4 * vec2(fract(own * 17.0), fract(own * 113.0));
	return vec2(step(own, share) * (1.0 - length(fract(p) - middle) / (0.16 + 0.14 * fract(own * 57.0))), own / share);
}

vec3 Lawn(vec2 p, float fine) {
	vec3 dark = _sharedSlots[0].rgb, light = _sharedSlots[1].rgb;
	float broad = Noise(p * 0.13) * 0.55 + Noise(p * 0.5 + 7.0) * 0.35 + fine * 0.1;
	// Three tones with soft edges, as if laid on with a brush.
	vec3 lawn = mix(dark, light, 0.18 + 0.36 * smoothstep(0.38, 0.44, broad) + 0.34 * smoothstep(0.56, 0.62, broad) + fine * 0.12);
	vec2 dab = Dabs(p * vec2(4.5, 3.2), 0.4);
	return lawn * (1.0 + smoothstep(0.0, 0.35, dab.x) * (dab.y - 0.55) * 0.2 * (1.0 - _snow));
}

vec3 Earth(vec2 p, float inside, float fine) {
	vec3 earth = mix(vec3(0.69, 0.55, 0.37), vec3(0.84, 0.71, 0.51), smoothstep(0.0, 0.55, inside + (fine - 0.5) * 0.3));
	earth *= 0.94 + 0.1 * smoothstep(0.35, 0.6, Noise(p * 0.9 + 3.0));
	vec2 pebble = Dabs(p * 3.6, 0.14);
	earth = mix(earth, vec3(0.6, 0.49, 0.36), smoothstep(-0.1, 0.1, Dabs(p * 3.6 - vec2(0.0, 0.07), 0.14).x - 0.1) * 0.5);
	return mix(earth, mix(vec3(0.74, 0.68, 0.6), vec3(0.9, 0.83, 0.7), pebble.y), smoothstep(0.1, 0.25, pebble.x));
}

vec3 Cobbles(vec2 p, float fine, inout vec3 n) {
	vec2 q = (p + (vec2(Noise(p * 1.4), Noise(p * 1.4 + 9.0)) - 0.5) * 0.16) * vec2(2.3, 3.0);
	q.x += Hash(vec2(floor(q.y), 3.0));
	float own = Hash(floor(q));
	vec2 within = fract(q) - 0.5;
	float stone = 1.0 - smoothstep(0.17, 0.22, length(max(abs(within) - 0.26, 0.0)));
	n = normalize(n + vec3(within.x, 0.0, within.y) * 0.35 * stone);
	vec3 face = mix(vec3(0.76, 0.69, 0.60), vec3(0.87, 0.78, 0.64), own);
	face = mix(face, vec3(0.85, 0.68, 0.57), step(0.88, fract(own * 31.0)));
	vec3 joint = mix(vec3(0.62, 0.53, 0.42), _sharedSlots[0].rgb * 0.95, smoothstep(0.55, 0.75, Noise(p * 0.45)));
	return mix(joint, face * (0.96 + fine * 0.08), stone);
}

vec3 Rock(float fine) {
	float along = position.x + position.z;
	float layer = position.y * 1.5 + Noise(vec2(along * 0.35, position.y * 0.4)) * 1.4;
	float block = Hash(vec2(floor(layer), floor(along * 0.6 + Hash(vec2(floor(layer), 1.0)) * 3.0)));
	vec3 rock = mix(vec3(0.55, 0.52, 0.50), vec3(0.73, 0.68, 0.61), block * 0.7 + fine * 0.3);
	return rock * (0.72 + 0.28 * smoothstep(0.0, 0.3, fract(layer)));
}

void Surface(inout Look look) {
	vec2 p = position.xz;
	float fine = Noise(p * 3.1), fringe = (fine - 0.5) * 0.22 + (Noise(p * 0.8) - 0.5) * 0.35;
	float path = Metres(color.r) + fringe, cobbles = Metres(color.g) + fringe * 0.6;
	float sand = Metres(color.b) + fringe * 2.0, soil = Metres(uv.x) + fringe * 0.3;
	vec3 n = look.normal;

	// The turf wears thin beside a road, and has a darker lip where it ends.
	float bare = max(max(path, sand), max(cobbles, soil));
	vec3 ground = Lawn(p, fine);
	ground = mix(ground, vec3(0.72, 0.70, 0.40), smoothstep(-0.9, 0.0, bare) * 0.3 * (1.0 - _snow));
	ground *= 1.0 - 0.13 * smoothstep(-0.1, -0.02, bare);
	float trodden = smoothstep(0.0, 0.04, path);
	if (trodden > 0.0) ground = mix(ground, Earth(p, path, fine), trodden);
	if (sand > 0.0) {
		float ripple = sin(p.y * 6.0 + Noise(p * 0.6) * 9.0);
		vec3 beach = vec3(0.90, 0.78, 0.58) * (0.93 + 0.07 * smoothstep(0.4, 0.55, Noise(p * 0.35) + fine * 0.1) + 0.022 * ripple);
		beach *= 1.0 - 0.12 * smoothstep(0.3, 0.6, Dabs(p * 6.0, 0.1).x);
		ground = mix(ground, beach, smoothstep(0.0, 0.08, sand) * (1.0 - trodden * smoothstep(2.0, 0.3, sand)));
	}
	if (soil > 0.0) ground = mix(ground, vec3(0.47, 0.33, 0.23) * (0.88 + 0.14 * fine + 0.1 * sin(p.y * 6.2832)), smoothstep(0.0, 0.05, soil));
	if (cobbles > 0.0) ground = mix(ground, Cobbles(p, fine, look.normal), smoothstep(0.0, 0.05, cobbles));

	// Snow is trodden to slush on the ways, and the tide keeps the beach clear.
	float thaw = smoothstep(0.1, 0.9, max(path, cobbles) + (Noise(p * 0.5 + 4.0) - 0.6) * 0.9) * 0.6;
	thaw = max(thaw, step(0.0, sand) * smoothstep(2.6, 2.2, uv.y + fringe * 2.0));
	ground = mix(ground, _sharedSlots[1].rgb * 0.97, _snow * step(0.0, bare) * (1.0 - thaw));

	// Banks are earth and cliffs are rock; by the water both are wet.
	float steep = n.y + (fine - 0.5) * 0.12;
	ground *= 0.8 + 0.2 * smoothstep(0.75, 0.98, steep);
	ground = mix(ground, vec3(0.56, 0.44, 0.31) * (0.9 + 0.2 * fine), smoothstep(0.82, 0.62, steep) * step(sand, 0.0));
	if (steep < 0.62) ground = mix(ground, Rock(fine), smoothstep(0.62, 0.48, steep));
	ground = mix(ground, vec3(0.66, 0.60, 0.45), smoothstep(0.15, -0.1, uv.y) * step(0.6, n.y));
	float wet = max(smoothstep(0.9, 0.2, uv.y + fringe), _wetness * (1.0 - _snow));
	look.color = ground * (1.0 - 0.15 * wet);
	look.glow = vec3(0.0);
	look.shine = wet * 0.3 * step(0.0, bare);
}
