// Thin, clear glass, which shows only at its edges and where it mirrors two lamps.
void Surface(inout Look look) {
	vec3 toEye = normalize(eye.xyz - position);
	float edge = 1.0 - abs(dot(look.normal, toEye));
	float gleam = smoothstep(0.972, 0.985, dot(look.normal, normalize(vec3(-0.55, 0.5, -0.67))));
	gleam += 0.35 * smoothstep(0.95, 0.98, dot(look.normal, normalize(vec3(0.85, 0.05, -0.5))));
	look.color = mix(look.color, vec3(1.0), min(gleam + edge * edge * 0.4, 1.0));
	look.alpha = min(0.07 + 0.75 * edge * edge * edge + 0.6 * gleam, 0.85);
	look.lit = false;
}
