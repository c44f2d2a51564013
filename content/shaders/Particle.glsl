// A soft dot, or a picture, that shines as it is.
uniform sampler2D _texture;
uniform float _hardness = 0.2;

void Surface(inout Look look) {
	vec4 painted = texture(_texture, uv);
	look.color *= painted.rgb / max(painted.a, 0.001);
	look.alpha *= painted.a * (1.0 - smoothstep(_hardness, 1.0, length(uv * 2.0 - 1.0)));
	look.lit = false;
}
