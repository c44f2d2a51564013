// A soft gradient with sun, moon and stars, and clouds that drift and never hurry. The scene's lighting sets its
// values by the hour and the weather; without one it is a fair morning.
uniform vec4 _skyTopColor = vec4(0.42, 0.70, 0.88, 1.0);
uniform vec4 _skyEquatorColor = vec4(0.80, 0.91, 0.94, 1.0);
uniform vec4 _skyGroundColor = vec4(0.80, 0.84, 0.80, 1.0);
uniform float _skyIntensity = 1.0;
uniform float _skyExponent1 = 0.6;
uniform float _skyExponent2 = 1.0;
uniform float _skyFogIntensity = 0.0;
uniform float _skyFogHeight = 0.1;
uniform float _windFogColorRate = 0.0; // how thickly a storm drives shreds of cloud across the sky

uniform vec4 _cloudColor1 = vec4(1.0, 0.98, 0.95, 1.0); // lit
uniform vec4 _cloudColor2 = vec4(0.88, 0.90, 0.95, 1.0); // thick
uniform vec4 _cloudColor3 = vec4(1.0, 0.98, 0.95, 1.0); // the high veil
uniform vec4 _cloudScroll1 = vec4(0.0, 0.0, 0.0, 0.0);
uniform vec4 _cloudScroll2 = vec4(0.0, 0.0, 0.0, 0.0);
uniform vec4 _cloudScroll3 = vec4(0.0, 0.0, 0.0, 0.0);
uniform vec4 _cloudScroll4 = vec4(0.0, 0.0, 0.0, 0.0);
uniform float _cloudAmount = 0.5;
uniform float _glowCloudIntensity = 0.3;

uniform vec4 _sunColor = vec4(1.0, 0.92, 0.7, 1.0);
uniform float _sunIntensity = 1.0;
uniform vec4 _glowColor = vec4(1.0, 0.85, 0.6, 1.0);
uniform float _glowSkyIntensity = 0.25;
uniform vec4 _moonColor = vec4(1.0, 0.97, 0.86, 1.0);
uniform float _moonIntensity = 0.0;
uniform vec4 _Sun_Direction = vec4(0.0, -1.0, 0.0, 0.0); // of its light, and so towards the moon
uniform float _offTheMoonOffsetRate = 0.0;
uniform float _offTheMoonBlendRate1 = 1.0;
uniform float _offTheMoonBlendRate2 = 0.0;
uniform float _eveningRate = 1.0;

float Noise(vec2 p) {
	vec2 cell = floor(p), f = fract(p);
	f = f * f * (3.0 - 2.0 * f);
	vec4 corners = fract(sin(vec4(0.0, 1.0, 57.0, 58.0) + dot(cell, vec2(1.0, 57.0))) * 43758.5453);
	return mix(mix(corners.x, corners.y, f.x), mix(corners.z, corners.w, f.x), f.y);
}

float Stars(vec3 direction) {
	vec3 p = direction * 70.0, cell = floor(p);
	vec3 chance = fract(sin(vec3(dot(cell, vec3(12.9, 78.2, 37.7)), dot(cell, vec3(39.3, 11.1, 83.1)), dot(cell, vec3(73.1, 52.2, 9.1)))) * 43758.5);
	float twinkle = 0.75 + 0.25 * sin(eye.w * (1.0 + chance.y * 2.0) + chance.z * 40.0);
	return (1.0 - smoothstep(0.02, 0.06 + 0.1 * chance.y * chance.y, distance(p, cell + 0.25 + 0.5 * chance))) * twinkle;
}

// The moon rises opposite the sun and passes low over the north, where cameras look. It is full in the middle two
// quarters of its month when their offset is 0, and new in the outer two.
float Moon(vec3 direction) {
	vec3 toMoon = normalize(vec3(_Sun_Direction.x * 0.42, 0.05 + 0.26 * _Sun_Direction.y, -0.9));
	vec3 side = normalize(cross(toMoon, vec3(0.25, 1.0, 0.0)));
	vec2 p = vec2(dot(direction, side), dot(direction, cross(side, toMoon))) / 0.035;
	if (dot(direction, toMoon) < 0.0 || length(p) > 1.0) return 0.0;
	float edge = (1.0 - _offTheMoonOffsetRate) * (1.0 - 2.0 * (_offTheMoonBlendRate1 - _offTheMoonBlendRate2));
	float lit = smoothstep(-0.08, 0.08, -p.x - edge * 1.1 * sqrt(1.0 - p.y * p.y));
	return (1.0 - smoothstep(0.93, 1.0, length(p))) * (0.07 + lit * (0.93 - 0.16 * Noise(p * 2.5 + 7.0)));
}

vec3 Sky(vec3 direction) {
	float height = direction.y;
	vec3 sky = mix(_skyEquatorColor.rgb, _skyTopColor.rgb, pow(clamp(height * 2.4, 0.0, 1.0), _skyExponent1));
	float clear = 1.0 - smoothstep(0.65, 0.85, _cloudAmount);

	float toSun = max(dot(direction, sunDirection.xyz), 0.0);
	vec3 glow = _glowColor.rgb * (pow(toSun, 24.0) + 0.5 * pow(1.0 - abs(height), 14.0)) * _glowSkyIntensity;
	sky += glow + _sunColor.rgb * _sunIntensity * clear * smoothstep(0.9992, 0.9996, toSun);
	sky += Stars(direction) * (1.0 - _eveningRate) * clear * smoothstep(0.02, 0.2, height);
	sky = mix(sky, _moonColor.rgb, Moon(direction) * min(_moonIntensity, 1.0) * clear);

	vec2 p = direction.xz / (max(height, 0.0) + 0.18) * 1.3;
	float above = smoothstep(0.02, 0.25, height);
	sky = mix(sky, _cloudColor3.rgb, 0.2 * above * smoothstep(0.5, 0.9, Noise(p * vec2(0.5, 2.2) + _cloudScroll3.xy)));
	float cloud = Noise(p + _cloudScroll1.xy) * 0.6 + Noise(p * 2.3 + _cloudScroll2.xy) * 0.3 + Noise(p * 5.1) * 0.1;
	vec3 cloudColor = mix(_cloudColor1.rgb, _cloudColor2.rgb, smoothstep(1.1 - _cloudAmount, 1.45 - _cloudAmount, cloud));
	sky = mix(sky, cloudColor + glow * _glowCloudIntensity, smoothstep(1.02 - _cloudAmount, 1.16 - _cloudAmount, cloud) * above);

	if (_windFogColorRate > 0.0) {
		float shred = Noise(p * vec2(0.7, 1.6) + _cloudScroll4.xy * 6.0) * 0.7 + Noise(p * vec2(1.9, 4.0) + _cloudScroll4.xy * 9.0) * 0.3;
		sky = mix(sky, Screen(fogColor.rgb), _windFogColorRate * 0.8 * smoothstep(0.4, 0.8, shred) * above);
	}

	if (height < 0.0) sky = mix(_skyEquatorColor.rgb, _skyGroundColor.rgb, pow(clamp(-height * 6.0, 0.0, 1.0), _skyExponent2));
	sky = mix(sky, Screen(fogColor.rgb), _skyFogIntensity * (1.0 - smoothstep(0.0, _skyFogHeight, height)));
	return sky * _skyIntensity;
}
