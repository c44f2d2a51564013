// Liquid starlight in a bottle. Its shape is coloured from black at the foot to white at the top, which tells the
// height. What lies above the level is cut away, and the inside that shows through the cut is painted as the surface.
uniform float _fillRate = 1.0;
uniform float _unscaledTime = 0.0;
uniform vec4 _deepColor = vec4(0.95, 0.47, 0.16, 1.0);
uniform vec4 _brightColor = vec4(1.0, 0.9, 0.55, 1.0);

// Specks that rise and twinkle, so many to a metre.
float Specks(vec2 at, float density, float speed) {
	vec2 grid = (at - vec2(0.0, _unscaledTime * speed)) * density, cell = floor(grid);
	float luck = Hash(cell);
	vec2 from = abs(fract(grid) - 0.5 - 0.4 * (vec2(Hash(cell + 7.0), Hash(cell + 19.0)) - 0.5));
	float size = (0.35 + 0.2 * sin(_unscaledTime * 2.5 + luck * 40.0)) * step(0.45, luck);
	return 1.0 - smoothstep(size * 0.8, size + 0.001, sqrt(from.x) + sqrt(from.y));
}

void Surface(inout Look look) {
	float level = _fillRate * 1.02 + 0.008 * sin(position.x * 9.0 + _unscaledTime * 2.2);
	if (_fillRate <= 0.0 || color.r > level) discard;
	vec2 at = vec2(position.x, mod(position.y, 50.0));
	float facing = max(dot(look.normal, normalize(eye.xyz - position)), 0.0);
	float cloud = Noise(at * 4.0 + vec2(_unscaledTime * 0.2, -_unscaledTime * 0.3) + Noise(at * 3.0 - _unscaledTime * 0.15) * 2.0);
	float light = facing * facing * 0.62 + cloud * 0.36 + 0.5 * smoothstep(level - 0.07, level, color.r);
	look.color = mix(_deepColor.rgb, _brightColor.rgb, clamp(light + _emissionRate, 0.0, 1.0));
	if (!gl_FrontFacing) look.color = mix(_brightColor.rgb, vec3(1.0), 0.3 + 0.2 * cloud);
	look.color = mix(look.color, vec3(1.0), max(Specks(at, 7.0, 0.05), 0.7 * Specks(at + 3.1, 15.0, 0.03)));
	look.glow = _brightColor.rgb * _emissionRate * 0.6;
	look.lit = false;
}
