// A soft dot, or a picture. Flakes and petals take the light of the day (1); sparks have their own (0).
uniform sampler2D _texture;
uniform float _hardness = 0.2;
uniform float _daylight = 1.0;
uniform float _near = 0.0; // metres from the camera within which it fades, or it would fill the view

void Surface(inout Look look) {
#ifdef TEXTURED
	vec4 painted = texture(_texture, uv);
	look.color *= painted.rgb / max(painted.a, 0.001);
	look.alpha *= painted.a;
#endif
	look.alpha *= 1.0 - smoothstep(_hardness, 1.0, length(uv * 2.0 - 1.0));
	look.color *= mix(vec3(1.0), min(Screen(ambientSky.rgb * 0.7 + sunColor.rgb * 0.7), 1.0), _daylight);
	if (_near > 0.0) look.alpha *= smoothstep(_near * 0.6, _near, distance(position, eye.xyz));
	look.lit = false;
}
