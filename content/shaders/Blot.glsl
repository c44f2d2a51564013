// A soft, round shade on the ground, where something meets it.
void Surface(inout Look look) {
	look.alpha *= smoothstep(1.0, 0.15, length(uv * 2.0 - 1.0));
	look.lit = false;
}
