// The rock of the mine: it lies in layers, and here and there a grain catches the light.
void Surface(inout Look look) {
	float layer = position.y * 5.0 + Noise(position.xz * 0.7) * 3.0;
	look.color *= 0.88 + 0.2 * Noise(vec2(layer, (position.x + position.z) * 0.4));

	vec3 facing = abs(look.normal);
	vec2 grains = (facing.y > max(facing.x, facing.z) ? position.xz : facing.x > facing.z ? position.zy : position.xy) * 7.0;
	float own = Hash(floor(grains));
	float twinkle = pow(max(sin(eye.w * 1.3 + own * 900.0), 0.0), 6.0);
	look.glow += vec3(1.0, 0.93, 0.75) * step(0.975, own) * smoothstep(0.24, 0.08, length(fract(grains) - 0.5)) * (0.15 + twinkle);
}
