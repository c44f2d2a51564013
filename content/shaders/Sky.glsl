// A soft gradient, with clouds that drift and never hurry.
uniform vec4 _topColor = vec4(0.42, 0.70, 0.88, 1.0);
uniform vec4 _horizonColor = vec4(0.80, 0.91, 0.94, 1.0);
uniform vec4 _groundColor = vec4(0.80, 0.84, 0.80, 1.0);
uniform float _clouds = 0.5;

float Noise(vec2 p) {
	vec2 cell = floor(p), f = fract(p);
	f = f * f * (3.0 - 2.0 * f);
	vec4 corners = fract(sin(vec4(0.0, 1.0, 57.0, 58.0) + dot(cell, vec2(1.0, 57.0))) * 43758.5453);
	return mix(mix(corners.x, corners.y, f.x), mix(corners.z, corners.w, f.x), f.y);
}

vec3 Sky(vec3 direction) {
	float height = direction.y;
	vec3 sky = mix(_horizonColor.rgb, _topColor.rgb, pow(clamp(height * 2.4, 0.0, 1.0), 0.6));
	vec2 p = direction.xz / (height + 0.18) * 1.3 + eye.w * 0.004;
	float cloud = Noise(p) * 0.6 + Noise(p * 2.3) * 0.3 + Noise(p * 5.1) * 0.1;
	sky = mix(sky, vec3(1.0, 0.98, 0.95), smoothstep(1.0 - _clouds, 1.25 - _clouds, cloud) * smoothstep(0.02, 0.25, height));
	float toSun = max(dot(direction, sunDirection.xyz), 0.0);
	sky += vec3(1.0, 0.85, 0.6) * (pow(toSun, 24.0) * 0.25 + smoothstep(0.9992, 0.9996, toSun));
	return height < 0.0 ? mix(_horizonColor.rgb, _groundColor.rgb, clamp(-height * 6.0, 0.0, 1.0)) : sky;
}
