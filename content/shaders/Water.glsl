// Slow water with soft bands of light that drift along. Shapes may colour it darker where it is deep.
uniform vec4 _foamColor = vec4(0.93, 0.98, 0.96, 1.0);
uniform vec2 _flow = vec2(0.25, 0.1);
uniform vec4 _reflectionColor = vec4(0.75, 0.88, 0.93, 1.0);
uniform float _scale = 0.7;
uniform float _shore = 0.0; // where the banks of a river begin, from its middle (0) to its edge (0.5)

float Ripple(vec2 p) {
	// Two nets of lines that pass over each other.
	vec2 a = p + vec2(sin(p.y * 1.7 + eye.w * 0.6), cos(p.x * 1.3 - eye.w * 0.5)) * 0.35;
	return abs(sin(a.x * 2.1) + sin(a.y * 2.3 + a.x * 0.7)) * 0.5;
}

void Surface(inout Look look) {
	vec2 p = position.xz * _scale;
	float lines = max(Ripple(p + _flow * eye.w), Ripple(p.yx * 1.3 - _flow * eye.w * 0.7 + 4.0));
	float caustic = smoothstep(0.93, 1.0, lines);
	look.color = mix(look.color, _foamColor.rgb, caustic * 0.35);
	if (_shore > 0.0) {
		float wave = sin(uv.y * 2.2 + eye.w * 0.8) * 0.012 + sin(uv.y * 5.1 - eye.w * 1.1) * 0.007;
		float bank = abs(uv.x - 0.5) - _shore - wave;
		look.color = mix(look.color, _foamColor.rgb, smoothstep(-0.11, 0.0, bank) * 0.25 + smoothstep(-0.012, -0.002, bank) * 0.45);
	}
	look.normal = normalize(look.normal + vec3(cos(p.x * 5.0 + eye.w), 0.0, sin(p.y * 4.0 + eye.w * 1.3)) * 0.04);
	look.shine = 0.9;
	vec3 toEye = normalize(eye.xyz - position);
	float edge = 1.0 - max(dot(look.normal, toEye), 0.0);
	look.color = mix(look.color, Mirrored(reflect(-toEye, look.normal), _reflectionColor.rgb), edge * edge * 0.5);
	look.alpha = mix(look.alpha, 1.0, edge * edge * 0.6);
}
