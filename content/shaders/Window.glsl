// Glass with a lamp behind it, which is lit from dusk until morning and in dark weather.
uniform vec4 _lampColor = vec4(1.0, 0.76, 0.38, 1.0);
uniform float _turnOffTheLight = 0.0;
uniform float _turnOnTheLight = 0.0;
uniform float _lampRate = 0.0;

void Surface(inout Look look) {
	float lit = max(_lampRate, _turnOnTheLight) * (1.0 - _turnOffTheLight);
	float flicker = 0.96 + 0.04 * sin(eye.w * 2.3 + position.x * 1.7 + position.z);
	look.color *= 1.0 - 0.8 * lit;
	look.glow = _lampColor.rgb * lit * flicker * 0.9;
	look.shine = 0.8 * (1.0 - lit);
}
