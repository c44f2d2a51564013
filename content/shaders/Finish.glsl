// What a camera's lens adds. Pass 0 keeps what is bright, for the bloom; 1 puts everything together.
uniform float _threshold = 0.9;
uniform sampler2D _bloom;
uniform float _bloomIntensity = 0.0;
uniform sampler2D _blurred;
uniform sampler2D _depth;
uniform vec4 _lens = vec4(0.3, 300.0, 10.0, 0.0); // near and far plane, distance in focus, strength of the blur

vec4 Pass(vec2 at) {
	vec4 seen = texture(_source, at);
#if PASS == 0
	float bright = max(seen.r, max(seen.g, seen.b));
	return vec4(seen.rgb * smoothstep(_threshold, _threshold + 0.12, bright), seen.a);
#else
	if (_lens.w > 0.0) {
		float depth = texture(_depth, at).r * 2.0 - 1.0;
		float ahead = 2.0 * _lens.x * _lens.y / (_lens.y + _lens.x - depth * (_lens.y - _lens.x));
		float blur = clamp(_lens.w * abs(1.0 / _lens.z - 1.0 / ahead) - 0.12, 0.0, 1.0);
		seen = mix(seen, texture(_blurred, at), blur);
	}
	vec3 glow = texture(_bloom, at).rgb * _bloomIntensity;
	return vec4(seen.rgb + glow * (1.0 - seen.rgb), seen.a);
#endif
}
