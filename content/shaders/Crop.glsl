// A plant on a field, which shows how it is doing: a thriving one is fresh and glossy, one that is about to change
// its form shimmers, an ailing one turns brown, and a ripe one draws a breath and gleams now and then.
uniform float _cropGoodCondition_QP = 0.0;
uniform float _cropGoodCondition_TP = 0.0;
uniform float _cropBadCondition = 0.0;
uniform float _ripe = 0.0;
uniform float _warningAnimationRate = 0.0; // 1: it blinks, since it is in the way of compost
uniform float _cropEmphasisAnimationCurve_X; // how much wider, taller and brighter the breath makes it
uniform float _cropEmphasisAnimationCurve_Y;
uniform float _cropEmphasisIntensity;
uniform float _cropEmphasisAnimationCurve_X_TP;
uniform float _cropEmphasisAnimationCurve_Y_TP;
uniform float _cropemphasisIntensity_TP;
uniform float _warningAnimationIntensity;

#ifdef VERTEX
void Bend(inout vec3 at, inout vec3 facing) {
	vec3 foot = vec3(instanceX.w, instanceY.w, instanceZ.w);
	vec2 breath = _ripe * vec2(_cropEmphasisAnimationCurve_X, _cropEmphasisAnimationCurve_Y) +
				  _cropGoodCondition_TP * vec2(_cropEmphasisAnimationCurve_X_TP, _cropEmphasisAnimationCurve_Y_TP);
	at += (at - foot) * breath.xyx * 0.05;
}
#else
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
	if (_cropGoodCondition_TP > 0.0) {
		vec3 shimmer = 0.5 + 0.5 * sin(eye.w * 2.0 + position.y * 9.0 + vec3(0.0, 2.1, 4.2));
		look.glow += shimmer * (0.2 + 0.3 * _cropemphasisIntensity_TP);
	}
	look.glow += _ripe * look.color * vec3(1.0, 0.95, 0.8) * (0.15 + 0.4 * _cropEmphasisIntensity);
	look.color = mix(look.color, vec3(0.9, 0.25, 0.2), _warningAnimationRate * (0.1 + 0.65 * _warningAnimationIntensity));
}
#endif
