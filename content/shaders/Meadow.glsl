// Tufts that can be mown. An instance's red is its entry in the colour tables and its green a tint of its own;
// a vertex's red is how far up its blade it lies.
uniform vec4 _VariableTopColorBuffer[22];
uniform vec4 _VariableBottomColorBuffer[22];
uniform int _SeasonIndex;
uniform float _MinWindAnimationWidth = 0.02;
uniform float _MaxWindAnimationWidth = 0.4;
uniform float _RandomWindCycleMag = 2.6;
uniform float _DirWind = 1.0;
uniform float _RandomWind = 1.0;
uniform float _RandomSeed = 2.0; // 0 the tuft's position, 1 the vertex's, 2 both
uniform vec4 _PositionMoving[5]; // of those who walk through it

#ifdef VERTEX
void Bend(inout vec3 at, inout vec3 facing) {
	vec3 foot = vec3(instanceX.w, instanceY.w, instanceZ.w);
	vec2 seed = mix(foot.xz, at.xz, _RandomSeed > 1.5 ? 0.5 : _RandomSeed);
	float force = mix(_MinWindAnimationWidth, _MaxWindAnimationWidth, _windFelt);
	vec2 blown = _windDirection.xy * (0.25 + 0.75 * Gust(foot.xz)) * force * _DirWind;
	blown += sin(eye.w * _RandomWindCycleMag + seed.yx * 9.0) * (_MinWindAnimationWidth + 0.1 * force) * _RandomWind;
	vec3 away = foot - _PositionMoving[0].xyz;
	blown += away.xz / (length(away) + 0.05) * smoothstep(0.75, 0.2, length(away)) * 0.28;
	float reach = vertexColor.r * (at.y - foot.y) * 2.5;
	at += vec3(blown.x, -0.7 * dot(blown, blown), blown.y) * reach;
	if (_SeasonIndex == 3) at = mix(at, foot, 0.3); // snow hides its feet
}
#else
void Surface(inout Look look) {
	int area = int(tint.r + 0.5);
	int entry = area == 0 || area == 21 ? area : area + _SeasonIndex;
	look.color = mix(_VariableBottomColorBuffer[entry].rgb, _VariableTopColorBuffer[entry].rgb, color.r * (0.7 + 0.3 * tint.g));
	look.glow = vec3(0.0);
	look.normal = vec3(0.0, 1.0, 0.0);
	look.open = 1.0;
	look.softness = 0.2;
}
#endif
