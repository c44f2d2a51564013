// A plant on a field, which shows how it is doing: a thriving one is fresh and glossy, one that is about to change
// its form shimmers, an ailing one turns brown, and over a ripe one a gleam passes now and then.
uniform float _cropGoodCondition_QP = 0.0;
uniform float _cropGoodCondition_TP = 0.0;
uniform float _cropBadCondition = 0.0;
uniform float _ripe = 0.0;
uniform float _warningAnimationRate = 0.0; // 1: it blinks, since it is in the way of compost

void Surface(inout Look look) {
	float brightness = dot(look.color, vec3(0.3, 0.55, 0.15));
	if (_cropBadCondition > 0.0) {
		look.color = mix(look.color, vec3(1.16, 0.9, 0.46) * brightness, 0.85);
		look.shine = 0.0;
	}
	if (_cropGoodCondition_QP > 0.0) {
		look.color = mix(vec3(brightness), look.color, 1.25);
		look.shine = max(look.shine, 0.35);
	}
	if (_cropGoodCondition_TP > 0.0) look.glow += 0.2 + 0.17 * sin(eye.w * 2.0 + position.y * 9.0 + vec3(0.0, 2.1, 4.2));
	float gleam = pow(max(sin(eye.w * 1.4 - position.x * 0.6 - position.y * 2.0), 0.0), 24.0);
	look.glow += _ripe * (look.color * 0.16 + vec3(0.3, 0.27, 0.16) * gleam);
	look.color = mix(look.color, vec3(0.9, 0.25, 0.2), _warningAnimationRate * (0.4 + 0.35 * sin(eye.w * 6.0)));
}
