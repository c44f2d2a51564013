// Lamplight that lies on the ground while the windows are lit, and fades towards its edge.
uniform vec4 _lampColor = vec4(1.0, 0.62, 0.22, 1.0);
uniform float _turnOffTheLight = 0.0;
uniform float _lampRate = 0.0;

void Surface(inout Look look) {
	float near = 1.0 - smoothstep(0.0, 1.0, length(uv * 2.0 - 1.0));
	look.color = _lampColor.rgb;
	// It counts for little while the day is bright.
	look.alpha = 0.45 * (1.0 - 1.6 * min(ambientSky.g, 0.5)) * near * _lampRate * (1.0 - _turnOffTheLight);
	look.lit = false;
}
