// A backdrop of deep night: a last glow above the horizon, a band of haze, and small stars that twinkle.
uniform float _unscaledTime = 0.0;

float Stars(vec2 at, float density) {
	vec2 cell = floor(at * density);
	vec2 from = fract(at * density) - 0.5 - 0.7 * (vec2(Hash(cell + 3.0), Hash(cell + 11.0)) - 0.5);
	float luck = Hash(cell);
	return step(0.7, luck) * (1.0 - smoothstep(0.0, 0.0019 * density, length(from))) * (0.65 + 0.35 * sin(_unscaledTime * 1.7 + luck * 90.0));
}

void Surface(inout Look look) {
	vec3 way = position - eye.xyz;
	vec2 at = way.xy / way.z;
	look.color = mix(vec3(0.5, 0.33, 0.52), vec3(0.17, 0.17, 0.4), smoothstep(-0.13, 0.04, at.y));
	look.color = mix(look.color, vec3(0.06, 0.07, 0.21), smoothstep(0.0, 0.26, at.y));
	float band = exp(-pow((at.y - 0.07 - at.x * 0.22) * 11.0, 2.0));
	look.color += vec3(0.1, 0.1, 0.17) * band * (0.6 * Noise(at * 14.0) + 0.4 * Noise(at * 37.0));
	look.color += vec3(0.9, 0.88, 1.0) * (Stars(at, 26.0) + band * 0.6 * Stars(at + 5.0, 75.0)) * smoothstep(-0.09, 0.0, at.y);
	look.lit = false;
}
