/*
 * Blends settings by weather into single colours and numbers, and tells the publisher the fields
 * of those settings. Most functions start from the fair value and pass through Blend, which moves
 * the result towards one weather after another. The functions differ in which weathers they name
 * and in what order, and both change the result. They keep no state, so the same settings and
 * strengths give the same answer.
 */
#include "game/environment/lighting/LightBlends.h"

#include "engine/world/Publish.h"

void TimeColors::Publish(Publisher& fields) {
	fields.Required("morning", &TimeColors::morning);
	fields.Required("evening", &TimeColors::evening);
	fields.Required("night", &TimeColors::night);
	fields.Optional("dawn", &TimeColors::dawn);
}

void TimeFloats::Publish(Publisher& fields) {
	fields.Required("morning", &TimeFloats::morning);
	fields.Required("evening", &TimeFloats::evening);
	fields.Required("night", &TimeFloats::night);
}

template <class T>
void ByWeather<T>::Publish(Publisher& fields) {
	fields.Optional("fair", &ByWeather::fair);
	fields.Optional("rain", &ByWeather::rain);
	fields.Optional("storm", &ByWeather::storm);
	fields.Optional("snow", &ByWeather::snow);
	fields.Optional("snowStorm", &ByWeather::snowStorm);
	fields.Optional("starbloom", &ByWeather::starbloom);
	fields.Optional("blizzard", &ByWeather::blizzard);
	fields.Optional("desert", &ByWeather::desert);
	fields.Optional("desertDust", &ByWeather::desertDust);
	fields.Optional("sandStorm", &ByWeather::sandStorm);
	fields.Optional("volcano", &ByWeather::volcano);
	fields.Optional("volcanoOutSide", &ByWeather::volcanoOutSide);
	fields.Optional("opMovieVolcano", &ByWeather::opMovieVolcano);
}

// The body of Publish is in this file only, so each type that is used with ByWeather and published
// needs a line here, or the program won't link.
template struct ByWeather<float>;
template struct ByWeather<Color>;
template struct ByWeather<TimeFloats>;
template struct ByWeather<TimeColors>;

namespace {

using Colors = const ByWeather<Color>&;
using Floats = const ByWeather<float>&;
using Rates = const WeatherRates&;

// Moves a value towards each of the others in turn, by its weight.
template <class T>
T Blend(T value, std::initializer_list<std::pair<std::type_identity_t<T>, float>> steps) {
	// Each step starts from the result so far, so later weathers count for more, and one at full
	// strength hides all before it. From 0, steps to 10 and then 20 at 0.5 each give 5 and then
	// 12.5; in the opposite order they give 10.
	for (const auto& [towards, weight] : steps) value = Lerp(value, towards, weight);
	return value;
}

// The sum may pass 1, but the blend clamps it: snow and blizzard at 0.6 each count as 1.
float AllSnow(Rates r) { return r.snow + r.snowStorm + r.blizzard; }
float AllDesert(Rates r) { return r.desert + r.desertDust + r.sandStorm; }

// What the fog on the ground and the fog in the sky have in common.
float BlendFogs(float value, Floats v, Rates r) {
	// The volcano's two values are left to the callers, which place them differently.
	return Blend(value, {{v.opMovieVolcano, r.opMovieVolcano},
						 {v.rain, r.rain},
						 {v.storm, r.storm},
						 {v.snow, r.snow},
						 {v.desert, r.desert},
						 {v.desertDust, r.desertDust},
						 {v.sandStorm, r.sandStorm},
						 {v.snowStorm, r.snowStorm},
						 {v.blizzard, r.blizzard}});
}

}

Color CalculateMainLightColor(Colors c, Rates r) {
	return Blend(c.fair, {{c.rain, r.rain},
						  {c.storm, r.storm},
						  {c.snow, r.snow},
						  {c.desert, r.desert},
						  {c.desertDust, r.desertDust},
						  {c.sandStorm, r.sandStorm},
						  {c.snowStorm, r.snowStorm}});
}

Color CalculateWeatherSkyColor(Colors c, Rates r) {
	// A storm uses the rain's colour, and any storm above 0 shuts out the strengths of rain and
	// snow. A storm at 0.5 gives the middle between fair and rain, even in full rain.
	return r.storm > 0 ? Lerp(c.fair, c.rain, r.storm) : Blend(c.fair, {{c.rain, r.rain}, {c.snow, r.snow}});
}

Color CalculateWeatherCloudColor(Colors c, Rates r) {
	return Blend(c.fair, {{c.rain, r.rain}, {c.storm, r.storm}, {c.snow, r.snow}});
}

Color CalculateWeatherGlowColor(Colors c, Rates r) {
	return Blend(c.fair, {{c.rain, r.rain}, {c.snow, r.snow}, {c.starbloom, r.starbloom}});
}

Color CalculateWeatherMoonColor(Colors c, Rates r) { return Lerp(c.fair, c.starbloom, r.starbloom); }

Color CalculateAmbientWeatherColor(Colors c, Rates r) {
	return Blend(
		c.fair,
		{{c.rain, r.rain}, {c.storm, r.storm}, {c.snow, AllSnow(r)}, {c.desert, AllDesert(r)}, {c.volcano, r.volcano}});
}

Color CalculateWetherFogColor(Colors c, Rates r) {
	return Blend(c.fair,
				 {{c.volcanoOutSide, r.volcanoOutSide}, {c.rain, r.rain}, {c.storm, r.storm}, {c.snow, AllSnow(r)}});
}

float CalculateMainLightIntensity(Floats v, Rates r) {
	// The fair value isn't read. A desert value of 0.6 at strength 0.5 gives 0.8.
	return Blend(1.0f, {{v.desert, r.desert},
						{v.desertDust, r.desertDust},
						{v.sandStorm, r.sandStorm},
						{v.volcanoOutSide, r.volcanoOutSide},
						{v.volcano, r.volcano}});
}

float CalculateTimeMoonFloat(Floats v, Rates r) { return Lerp(v.fair, v.starbloom, r.starbloom); }

float CalculateWeatherFloat(Floats v, Rates r) { return Blend(v.fair, {{v.snow, r.snow}, {v.rain, r.rain}}); }

float CalculateWeatherSkyFloat(Floats v, Rates r) {
	// Rain and storm both pull towards the rain's value: at 0.5 each they cover three quarters of
	// the way.
	return Blend(v.fair, {{v.rain, r.rain}, {v.rain, r.storm}, {v.snow, r.snow}});
}

float CalculateGlowWeatherFloat(Floats v, Rates r) {
	return Blend(
		v.fair,
		{{v.rain, r.rain}, {v.storm, r.storm}, {v.snow, r.snow}, {v.desert, AllDesert(r)}, {v.starbloom, r.starbloom}});
}

float CalculateWeatherFogFloat(Floats v, Rates r) {
	// The volcano comes last here and hides the other weathers at full strength. In the sky's fog
	// below it comes before them, so with volcano and rain both at 1 the ground gets the volcano's
	// value and the sky the rain's.
	return Lerp(BlendFogs(Lerp(v.fair, v.volcanoOutSide, r.volcanoOutSide + r.volcano), v, r), v.volcano, r.volcano);
}

float CalculateWeatherSkyFogFloat(Floats v, Rates r) {
	return BlendFogs(Blend(v.fair, {{v.volcanoOutSide, r.volcanoOutSide}, {v.volcano, r.volcano}}), v, r);
}

float CalculateWindEffectWeatherFogFloat(Floats v, Rates r) {
	// Rain and snow aren't named, so on their own they leave the result at 0.
	return Blend(0.0f, {{v.storm, r.storm},
						{v.desertDust, r.desertDust},
						{v.sandStorm, r.sandStorm},
						{v.snowStorm, r.snowStorm},
						{v.blizzard, r.blizzard},
						{v.volcano, r.volcano}});
}

float CalculateWeatherWeatherFloat(Floats v, Rates r) {
	// Max keeps a negative strength from brightening the light. The weathers blended afterwards
	// cover this dimming in proportion to their strength.
	float value = v.fair * (1 - Max(r.volcanoOutSide, 0.0f) * v.volcano);
	value = Blend(value, {{v.rain, r.rain}, {v.storm, r.storm}, {v.snow, r.snow}});
	// The desert scales what the blend has given: a value of 2 with a share of 0.3 at strength 0.5
	// becomes 2 * 0.85 = 1.7.
	value *= 1 - Max(r.desert, 0.0f) * v.desert;
	return Blend(value, {{v.desertDust, r.desertDust},
						 {v.sandStorm, r.sandStorm},
						 {v.snowStorm, r.snowStorm},
						 {v.blizzard, r.blizzard}});
}
