// The turf that models in menus stand on. A picture lies over it from above, and its blades take their colours from it.
uniform sampler2D Bace_Color_Main;
uniform float _width = 1.0; // of the picture, in metres

#ifdef VERTEX
void Bend(inout vec3 at, inout vec3 facing) {
	uv = (at.xz - vec2(instanceX.w, instanceZ.w)) / _width + 0.5;
}
#else
void Surface(inout Look look) {
	look.color *= texture(Bace_Color_Main, uv).rgb;
}
#endif
