// A fence on a field. In bad weather it breathes and shines a little now and then, to show that it is at work.
uniform int _badWeather = 0;
uniform float _fanceEmphasisAnimationCurve_X; // how much wider, taller and brighter the breath makes it
uniform float _fanceEmphasisAnimationCurve_Y;
uniform float _fancEmphasisIntensity;

#ifdef VERTEX
void Bend(inout vec3 at, inout vec3 facing) {
	if (_badWeather == 0) return;
	vec3 foot = vec3(instanceX.w, instanceY.w, instanceZ.w);
	vec2 breath = vec2(_fanceEmphasisAnimationCurve_X, _fanceEmphasisAnimationCurve_Y);
	at += (at - foot) * breath.xyx * 0.04;
}
#else
void Surface(inout Look look) {
	if (_badWeather == 0) return;
	look.shine = 0.6;
	look.glow += look.color * (0.2 + 0.3 * _fancEmphasisIntensity);
}
#endif
