// People and animals: one mesh that follows its bones. Light creeps far round them, so that no face is half dark, and
// when the lamps are lit a warm shine lies on them, wherever they stand.
#define FOR_BONES
uniform float _lampRate = 0.0;

void Surface(inout Look look) {
	look.softness = 0.7;
	look.open = mix(look.open, 1.0, 0.35);
	float dark = _lampRate * (1.0 - 1.6 * min(ambientSky.g, 0.5));
	float near = 0.75 + 0.25 * max(dot(look.normal, normalize(eye.xyz - position)), 0.0);
	look.glow += look.color * vec3(0.62, 0.47, 0.34) * dark * near;
}
