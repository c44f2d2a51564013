// A frame with round corners on the ground, on a disc that reaches to its corners. Whatever stands there hides it.
uniform float _line = 0.05;  // how wide, as a share of the tile
uniform float _fill = 0.08;  // how much of it lies over the tile

void Surface(inout Look look) {
	vec2 at = abs(uv * 2.0 - 1.0) * 0.7071;
	float corner = _line * 3.0;
	vec2 beyond = at - (0.465 - corner);
	float outside = length(max(beyond, 0.0)) + min(max(beyond.x, beyond.y), 0.0) - corner;
	float soft = fwidth(outside);
	float tile = 1.0 - smoothstep(-soft, soft, outside);
	look.alpha *= tile * mix(_fill, 1.0, smoothstep(-soft, soft, outside + _line));
	look.normal = vec3(0.0, 1.0, 0.0);
}
