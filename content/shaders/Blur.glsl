// Makes a picture soft: pass 0 copies it smaller, 1 and 2 blur it sideways and upwards.
uniform float _DownSampleValue = 1.0;

vec4 Pass(vec2 at) {
#if PASS == 0
	vec2 step = pixel * _DownSampleValue;
	return 0.25 * (texture(_source, at + step * vec2(-0.5, -0.5)) + texture(_source, at + step * vec2(0.5, -0.5)) +
				   texture(_source, at + step * vec2(-0.5, 0.5)) + texture(_source, at + step * vec2(0.5, 0.5)));
#else
	// So far as in a picture of 540 lines, whatever its size: the same softness in every window.
	vec2 step = vec2(pixel.x / pixel.y, 1.0) / 540.0 * _DownSampleValue * (PASS == 1 ? vec2(1.0, 0.0) : vec2(0.0, 1.0));
	return texture(_source, at) * 0.2270270 +
		   (texture(_source, at + step * 1.3846154) + texture(_source, at - step * 1.3846154)) * 0.3162162 +
		   (texture(_source, at + step * 3.2307692) + texture(_source, at - step * 3.2307692)) * 0.0702703;
#endif
}
