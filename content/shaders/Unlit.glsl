// Light of its own: fireflies, beams, signs that must stay readable.
uniform sampler2D _texture;

void Surface(inout Look look) {
	vec4 painted = texture(_texture, uv);
	look.color *= painted.rgb / max(painted.a, 0.001);
	look.alpha *= painted.a;
	look.lit = false;
}
