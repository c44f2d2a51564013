// A soft gradient, with clouds that drift and never hurry. Time of day and weather set its colours for everybody.
uniform vec4 _skyTopColor = vec4(0.42, 0.70, 0.88, 1.0);
uniform vec4 _skyEquatorColor = vec4(0.80, 0.91, 0.94, 1.0);
uniform vec4 _skyGroundColor = vec4(0.80, 0.84, 0.80, 1.0);
uniform vec4 _cloudColor1 = vec4(1.0, 0.98, 0.95, 1.0);
uniform float _skyIntensity = 1.0;
uniform float _cloudAmount = 0.5;

float Noise(vec2 p) {
	vec2 cell = floor(p), f = fract(p);
	f = f * f * (3.0 - 2.0 * f);
	vec4 corners = fract(sin(vec4(0.0, 1.0, 57.0, 58.0) + dot(cell, vec2(1.0, 57.0))) * 43758.5453);
	return mix(mix(corners.x, corners.y, f.x), mix(corners.z, corners.w, f.x), f.y);
}

vec3 Sky(vec3 direction) {
	float height = direction.y;
	vec3 sky = mix(_skyEquatorColor.rgb, _skyTopColor.rgb, pow(clamp(height * 2.4, 0.0, 1.0), 0.6));
	vec2 p = direction.xz / (max(height, 0.0) + 0.18) * 1.3 + eye.w * 0.004;
	float cloud = Noise(p) * 0.6 + Noise(p * 2.3) * 0.3 + Noise(p * 5.1) * 0.1;
	sky = mix(sky, _cloudColor1.rgb, smoothstep(1.02 - _cloudAmount, 1.16 - _cloudAmount, cloud) * smoothstep(0.02, 0.25, height));
	float toSun = max(dot(direction, sunDirection.xyz), 0.0);
	sky += Screen(sunColor.rgb) * vec3(1.0, 0.85, 0.6) * (pow(toSun, 24.0) * 0.25 + smoothstep(0.9992, 0.9996, toSun));
	if (height < 0.0) sky = mix(_skyEquatorColor.rgb, _skyGroundColor.rgb, clamp(-height * 6.0, 0.0, 1.0));
	return sky * _skyIntensity;
}
