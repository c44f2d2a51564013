// Most things: the colours of the shapes themselves, perhaps with a texture.
uniform sampler2D _texture;

void Surface(inout Look look) {
#ifdef TEXTURED
	vec4 painted = texture(_texture, uv);
	look.color *= painted.rgb / max(painted.a, 0.001);
	look.alpha *= painted.a;
#endif
}
