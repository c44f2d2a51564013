// People and animals: one mesh that follows its bones. Light creeps far round them, so that no face is half dark.
#define FOR_BONES

void Surface(inout Look look) {
	look.softness = 0.7;
	look.open = mix(look.open, 1.0, 0.35);
}
