// Blades that take the light of the ground they stand on, and are a little brighter at their tips.
void Surface(inout Look look) {
	look.normal = vec3(0.0, 1.0, 0.0);
	look.color *= 0.9 + 0.2 * color.g;
	look.open = 1.0;
	look.softness = 0.2;
}
