// The tiles of a field, over its soil. A pixel of the state texture tells each tile's state: 0 untilled, 0.1 tilled,
// 0.2 sown, 0.4 wet, 0.5 fertilised, 0.6 fertilised and wet. Tilled soil lies in ridges, and wet soil is dark.
// Columns count towards -x, and rows towards -z.
uniform sampler2D CropFieldStateTexture;
uniform float Crop_Field_Divisions_X_CropFieldTiling = 8.0;
uniform float Crop_Field_Divisions_Y_CropFieldTiling = 6.0;
uniform vec4 _middle; // of the field, in the world
uniform vec4 _tilled = vec4(0.62, 0.44, 0.29, 1.0);
uniform vec4 _wet = vec4(0.33, 0.235, 0.19, 1.0);

void Surface(inout Look look) {
	vec2 tiles = vec2(Crop_Field_Divisions_X_CropFieldTiling, Crop_Field_Divisions_Y_CropFieldTiling);
	vec2 at = tiles * 0.5 - (position.xz - _middle.xz);
	vec2 fromMiddle = fract(at) - 0.5;
	bool inside = all(greaterThanEqual(at, vec2(0.0))) && all(lessThan(at, tiles));
	float state = inside ? texture(CropFieldStateTexture, (floor(at) + 0.5) / tiles).r : 0.0;
	bool wet = abs(state - 0.4) < 0.05 || state > 0.55;
	float clods = Noise(position.xz * 9.0) * 0.6 + Noise(position.xz * 23.0) * 0.4;

	// A tile is a square with round corners and a crumbly edge, and untilled ones have seams between them.
	float edge = length(max(abs(fromMiddle) - 0.33, 0.0)) + (clods - 0.5) * 0.05;
	float seam = 0.12 * smoothstep(0.13, 0.18, edge);
	float tilled = state < 0.05 ? 0.0 : 1.0 - smoothstep(0.135, 0.155, edge);
	float ridge = fromMiddle.y * 18.85 + (clods - 0.5) * 1.1;
	vec3 soil = (wet ? _wet.rgb : _tilled.rgb) * (0.88 + 0.1 * cos(ridge) + 0.14 * clods);
	// Water melts the snow that lies between the ridges.
	if (!wet) soil = mix(soil, vec3(0.88, 0.91, 0.95), _snow * 0.6 * smoothstep(0.55, 0.9, clods * 0.3 - cos(ridge) * 0.7));
	if (state > 0.45) {
		vec2 grains = position.xz * 11.0;
		float grain = step(0.72, Hash(floor(grains))) * (1.0 - smoothstep(0.16, 0.28, length(fract(grains) - 0.5)));
		soil = mix(soil, vec3(0.97, 0.93, 0.8), grain);
	}
	look.color = mix(vec3(0.36, 0.25, 0.17), soil, tilled);
	look.alpha = max(seam, tilled);
	look.normal = normalize(look.normal + vec3(0.0, 0.0, -0.42 * sin(ridge)) * tilled);
	look.shine = wet ? 0.22 * tilled * clods : 0.0;
}
