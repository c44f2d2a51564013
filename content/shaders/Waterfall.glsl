// Water that falls, in streaks.
void Surface(inout Look look) {
	float streaks = Noise(vec2(position.x * 4.0, (position.y - position.z) * 0.5 + eye.w * 2.2)) * 0.6 + Noise(vec2(position.x * 9.0, position.y * 0.9 + eye.w * 4.5)) * 0.4;
	look.color = mix(vec3(0.45, 0.74, 0.80), vec3(0.95, 0.99, 0.98), smoothstep(0.42, 0.62, streaks));
	look.glow = look.color * 0.25;
	look.open = 1.0;
}
