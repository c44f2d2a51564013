// A pane seen from within a room: it shows the sky of the hour.
uniform vec4 _skyTopColor = vec4(0.42, 0.70, 0.88, 1.0);
uniform vec4 _skyEquatorColor = vec4(0.80, 0.91, 0.94, 1.0);

// The pane's own colour goes from black at the sill to white at the top.
void Surface(inout Look look) {
	look.color = mix(_skyEquatorColor.rgb, _skyTopColor.rgb, look.color.r * 0.7);
	look.lit = false;
}
