// A fence on a field. In bad weather it shines a little, to show that it is at work.
uniform int _badWeather = 0;

void Surface(inout Look look) {
	if (_badWeather == 0) return;
	look.shine = 0.6;
	look.glow += look.color * (0.3 + 0.08 * sin(eye.w * 2.0));
}
