// A row of lamps, of which a share is lit. Each lamp's shine says from which share on.
uniform float _gaugeRate = 0.0;

void Surface(inout Look look) {
	float lit = step(look.shine, _gaugeRate);
	look.glow = look.color.rgb * lit * 0.8;
	look.color.rgb *= 0.22 + 0.4 * lit;
	look.shine = 0.6;
}
