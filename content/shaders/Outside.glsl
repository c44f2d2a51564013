// A pane seen from within a room: it shows the sky of the hour, or the clouds that cover it.
uniform vec4 _skyTopColor = vec4(0.42, 0.70, 0.88, 1.0);
uniform vec4 _skyEquatorColor = vec4(0.80, 0.91, 0.94, 1.0);
uniform vec4 _cloudColor1 = vec4(1.0, 0.98, 0.95, 1.0); // lit
uniform vec4 _cloudColor2 = vec4(0.88, 0.90, 0.95, 1.0); // thick
uniform float _cloudAmount = 0.5;

// The pane's own colour goes from black at the sill to white at the top.
void Surface(inout Look look) {
	float height = look.color.r * 0.7;
	vec3 sky = mix(_skyEquatorColor.rgb, _skyTopColor.rgb, height);
	vec3 clouds = mix(_cloudColor1.rgb, _cloudColor2.rgb, height);
	clouds = mix(clouds, vec3(dot(clouds, vec3(0.3, 0.6, 0.1))), 0.7); // beside warm walls, they would look blue
	look.color = mix(sky, clouds, smoothstep(0.65, 0.85, _cloudAmount));
	look.lit = false;
}
