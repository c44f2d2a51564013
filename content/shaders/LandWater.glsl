// The waters of a land. Their vertices say how deep it is (red), how inky (green), and how it flows (uv).
uniform float _lampRate = 0.0;
uniform vec4 _reflectionColor = vec4(0.75, 0.88, 0.93, 1.0);

// Ripples that drift with the current. Two copies take turns, so that neither is stretched for long.
float Ripples(vec2 p) {
	float phase = fract(eye.w * 0.2), other = fract(phase + 0.5);
	vec2 wobble = vec2(sin(eye.w * 0.5 + p.y * 1.1), cos(eye.w * 0.4 + p.x * 0.9)) * 0.16;
	vec2 stretch = vec2(1.1, 2.2);
	return mix(Noise((p - uv * phase * 5.0 + wobble) * stretch), Noise((p - uv * other * 5.0 - wobble) * stretch + 5.0), abs(phase * 2.0 - 1.0));
}

void Surface(inout Look look) {
	vec2 p = position.xz;
	float depth = (color.r - 0.1) * 2.0, ink = color.g, ripples = Ripples(p);
	vec3 water = mix(vec3(0.47, 0.77, 0.76), vec3(0.20, 0.51, 0.64), smoothstep(0.05, 1.3, depth + (ripples - 0.5) * 0.25));
	water = mix(water, vec3(0.70, 0.82, 0.90), _snow * 0.3);
	water = mix(water, mix(vec3(0.22, 0.17, 0.38), vec3(0.05, 0.05, 0.16), smoothstep(0.0, 0.7, depth)), ink);
	water = mix(water, vec3(0.85, 0.96, 0.95), smoothstep(0.74, 0.77, ripples) * 0.4 * (1.0 - ink * 0.85));

	// Foam lies at the waterline, and a second line runs out and back.
	float lap = 0.5 + 0.5 * sin(eye.w * 0.9 + Noise(p * 0.3) * 6.0), edge = depth + (Noise(p * 2.4) - 0.5) * 0.07;
	float foam = max(smoothstep(0.075 + lap * 0.05, 0.055 + lap * 0.05, edge), smoothstep(0.022, 0.008, abs(edge - 0.34 + lap * 0.15)) * 0.5 * lap);
	foam *= 1.0 - ink * 0.8;
	// At night it has only a dark sky to mirror.
	float dark = _lampRate * (1.0 - 1.6 * min(ambientSky.g, 0.5));
	look.color = mix(water, vec3(0.95, 0.99, 0.97), foam) * mix(1.0, 0.55, dark);
	look.alpha = max(mix(0.55, 0.9, smoothstep(0.0, 0.9, depth)), max(foam * 0.9, ink * 0.97));

	// Ink shows the stars, even by day.
	vec2 sky = (p + eye.xz * -0.12 + (ripples - 0.5) * 0.05) * 2.6;
	float own = Hash(floor(sky)), star = smoothstep(0.11 * own, 0.02, length(fract(sky) - 0.2 - 0.6 * vec2(fract(own * 13.0), fract(own * 71.0))));
	look.glow = vec3(1.0, 0.9, 0.6) * star * step(0.45, own) * ink * (0.7 + 0.3 * sin(eye.w * 2.0 + own * 90.0)) * smoothstep(0.1, 0.5, depth);
	look.normal = normalize(vec3((ripples - 0.5) * 0.16, 1.0, (ripples - 0.5) * 0.1));
	look.shine = 0.5 * (1.0 - ink);
	look.open = 1.0;

#ifndef LOW
	// The more it is seen from the side, the more it mirrors. No lamp or shadow changes what is seen in a mirror.
	vec3 toEye = normalize(eye.xyz - position), waves = vec3(ripples - 0.5, 6.0, ripples - 0.5);
	float aside = 1.0 - max(toEye.y, 0.0), share = 0.5 * aside * (1.0 - max(foam, ink));
	look.glow += Mirrored(reflect(-toEye, normalize(waves)), _reflectionColor.rgb) * pow(share / 1.6, 0.4545);
	look.color *= pow(1.0 - share, 0.4545);
	look.alpha = mix(look.alpha, 1.0, share);
#endif
}
