// The soft light round something that shines, on a disc that faces the camera. A bottle's grows as it fills.
uniform float _fillRate = 1.0;
uniform float _unscaledTime = 0.0;
uniform float _strength = 0.6;

void Surface(inout Look look) {
	float near = max(1.0 - length(uv * 2.0 - 1.0), 0.0);
	float breath = 0.92 + 0.08 * sin(_unscaledTime * 1.4 + position.z);
	look.alpha = near * near * breath * (_strength * sqrt(max(_fillRate, 0.0)) + _emissionRate * 0.6);
	look.glow = vec3(0.0);
	look.lit = false;
}
