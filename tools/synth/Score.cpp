/*
 * Runs scores written in Lua and gives back the sound that they make. PlayScore runs the files one
 * after another in a single state, so later ones can use the globals of earlier ones. The
 * functions in Words make signals and notes as Lua objects, and those in Changes are the methods
 * of signals. Sound and Music both end in Finish, which leaves the result in the Session that
 * every function reaches through the state's extra space. Errors in C++ become Lua errors in
 * Guarded, and exceptions again in PlayScore.
 */
#include "Score.h"

#include "Performance.h"

#include <algorithm>
#include <cmath>
#include <memory>
#include <stdexcept>

#include <lauxlib.h>
#include <lua.h>
#include <lualib.h>

namespace {

// What the running score has brought about so far.
struct Session {
	std::vector<Signal> result;
	// Counts up with each noise or scatter and serves as its seed: no two in a score share one,
	// yet the next run repeats them.
	std::uint32_t noises = 0;
};

Session& SessionOf(lua_State* L) { return **static_cast<Session**>(lua_getextraspace(L)); }

// Lua finds file and line for what goes wrong in C++.
template <int (*Function)(lua_State*)>
int Guarded(lua_State* L) {
	// The text is copied to Lua's stack and the error raised only after the catch block, because
	// luaL_error doesn't return and may jump past the end of the exception's life.
	try {
		return Function(L);
	} catch (const std::exception& error) {
		lua_pushstring(L, error.what());
	}
	return luaL_error(L, "%s", lua_tostring(L, -1));
}

template <class T>
constexpr const char* Kind = nullptr;
// These names are also the keys of the metatables, by which luaL_checkudata tells one type from
// the other.
template <>
constexpr const char* Kind<Signal> = "Signal";
template <>
constexpr const char* Kind<Notes> = "Notes";

template <class T>
int Push(lua_State* L, T value) {
	// The object lives in Lua's own memory, and the __gc of its metatable destroys it. So Open has
	// to create the metatables before anything is pushed.
	new (lua_newuserdatauv(L, sizeof(T), 0)) T(std::move(value));
	luaL_setmetatable(L, Kind<T>);
	return 1;
}

int PushSignal(lua_State* L, Signal signal) {
	int kilobytes = int(signal.size() * sizeof(float) / 1024);
	Push(L, std::move(signal));
	// Comes after the push, when the new signal is on the stack and can't be collected. Tiny
	// signals are left out, since a size of 0 would still ask for a basic step.
	if (kilobytes) lua_gc(L, LUA_GCSTEP, kilobytes); // the collector can't see the samples
	return 1;
}

// The reference points into Lua's object and holds only while Lua keeps that alive, for instance
// on the stack. Any other type raises a Lua error.
template <class T>
const T& Get(lua_State* L, int index) {
	return *static_cast<const T*>(luaL_checkudata(L, index, Kind<T>));
}

template <class T>
int Delete(lua_State* L) {
	std::destroy_at(static_cast<T*>(lua_touserdata(L, 1)));
	return 0;
}

float Number(lua_State* L, int index) { return float(luaL_checknumber(L, index)); }
float Number(lua_State* L, int index, float otherwise) { return float(luaL_optnumber(L, index, otherwise)); }

// A missing field gives the default, but one of the wrong type is an error, so that a slip in a
// score doesn't pass for a default. The stack is left as it was.
float Field(lua_State* L, int table, const char* name, float otherwise) {
	lua_getfield(L, table, name);
	if (!lua_isnoneornil(L, -1) && !lua_isnumber(L, -1))
		throw std::runtime_error(std::string(name) + " wants a number");
	float value = lua_isnil(L, -1) ? otherwise : float(lua_tonumber(L, -1));
	lua_pop(L, 1);
	return value;
}

std::vector<float> Numbers(lua_State* L, int index) {
	luaL_checktype(L, index, LUA_TTABLE);
	std::vector<float> values(lua_rawlen(L, index));
	for (std::size_t i = 0; i < values.size(); i++) {
		lua_rawgeti(L, index, lua_Integer(i + 1));
		values[i] = Number(L, -1);
		lua_pop(L, 1);
	}
	return values;
}

// A number, a list of numbers that the sound glides through, or another signal.
Control ControlOver(lua_State* L, int index, std::size_t length) {
	// Asks for the exact type, since lua_isnumber would also take a text like "440".
	if (lua_type(L, index) == LUA_TNUMBER) return [value = Number(L, index)](std::size_t) { return value; };
	if (lua_istable(L, index)) {
		std::vector<float> values = Numbers(L, index);
		if (values.empty()) throw std::runtime_error("an empty list");
		// Gliding between logarithms goes by equal ratios: halfway from 100 to 400 is 200, not
		// 250. Zero has no finite logarithm, hence the smallest value of 0.001.
		for (float& value : values) value = std::log(std::max(value, 1e-3f));
		return [values, length](std::size_t i) {
			// With three values and a length of 100, sample 75 is at 1.5, midway between the
			// second and the third. From the length on, both neighbours are the last value, which
			// is held.
			float at = float(i) / float(length) * float(values.size() - 1);
			auto before = std::min(std::size_t(at), values.size() - 1);
			float after = values[std::min(before + 1, values.size() - 1)];
			return std::exp(values[before] + (after - values[before]) * (at - float(before)));
		};
	}
	const Signal& signal = Get<Signal>(L, index);
	if (signal.empty()) throw std::runtime_error("an empty signal");
	// Holds only a reference, so the control must not outlive the call whose argument the signal
	// is. Beyond its end, the last sample goes on.
	return [&signal](std::size_t i) { return signal[std::min(i, signal.size() - 1)]; };
}

// Sources

template <Wave Kind>
int PlayWave(lua_State* L) {
	float seconds = Number(L, 1);
	Control hertz = ControlOver(L, 2, SampleCount(seconds));
	// Without a third argument an empty signal takes its place.
	return PushSignal(L, Oscillate(Kind, seconds, hertz, lua_isnoneornil(L, 3) ? Signal() : Get<Signal>(L, 3)));
}

int PlayNoise(lua_State* L) { return PushSignal(L, Noise(Number(L, 1), ++SessionOf(L).noises)); }

int PlayPluck(lua_State* L) {
	return PushSignal(L, Pluck(Number(L, 1), Number(L, 2), Number(L, 3, 0.5f), Number(L, 4, 0.5f)));
}

int PlayScatter(lua_State* L) {
	std::vector<Signal> sounds;
	// All arguments from the third on are sounds to choose from, so their number is open.
	for (int i = 3; i <= lua_gettop(L); i++) sounds.push_back(Get<Signal>(L, i));
	if (sounds.empty()) throw std::runtime_error("nothing to scatter");
	return PushSignal(L, Scatter(Number(L, 1), Number(L, 2), sounds, ++SessionOf(L).noises));
}

// Changes; each gives a new signal

template <Pass Kind>
int Pass(lua_State* L) {
	// Works on a copy, as the other changes do, because the score may still hold the signal and
	// use it again.
	Signal signal = Get<Signal>(L, 1);
	Filter(signal, Kind, ControlOver(L, 2, signal.size()), Number(L, 3, 0.7f));
	return PushSignal(L, std::move(signal));
}

int StrikeSignal(lua_State* L) {
	Signal signal = Get<Signal>(L, 1);
	Strike(signal, Number(L, 2), Number(L, 3));
	return PushSignal(L, std::move(signal));
}

int ShapeSignal(lua_State* L) {
	Signal signal = Get<Signal>(L, 1);
	Shape(signal, Numbers(L, 2));
	return PushSignal(L, std::move(signal));
}

int FadeSignal(lua_State* L) {
	Signal signal = Get<Signal>(L, 1);
	Fade(signal, Number(L, 2), Number(L, 3));
	return PushSignal(L, std::move(signal));
}

int RespeedSignal(lua_State* L) {
	float speed = Number(L, 2);
	luaL_argcheck(L, speed > 0.01f, 2, "too slow");
	return PushSignal(L, Respeed(Get<Signal>(L, 1), speed));
}

int DelaySignal(lua_State* L) {
	Signal signal = Get<Signal>(L, 1);
	// Silence in front is how a score places sounds in time: a + b:At(0.5) starts b half a second
	// after a.
	signal.insert(signal.begin(), std::ptrdiff_t(SampleCount(Number(L, 2))), 0.f);
	return PushSignal(L, std::move(signal));
}

int AddRoom(lua_State* L) {
	const Signal& signal = Get<Signal>(L, 1);
	// A signal has one channel, so only one side of the echo is used. The result lasts as long as
	// that echo, and past the end of the signal it is echo alone.
	Signal echo = Reverberate(signal, Number(L, 2), 0.5f).left;
	float share = Number(L, 3);
	for (std::size_t i = 0; i < echo.size(); i++) echo[i] = echo[i] * share + (i < signal.size() ? signal[i] : 0);
	return PushSignal(L, std::move(echo));
}

// Sums last as long as the longer one, products as long as the shorter.
template <bool Plus>
int Combine(lua_State* L) {
	// For 2 * signal, this moves the signal to the front and the number behind it. Both operations
	// allow the swap.
	if (lua_isnumber(L, 1)) lua_insert(L, 1);
	Signal signal = Get<Signal>(L, 1);
	if (lua_isnumber(L, 2)) {
		float number = Number(L, 2);
		for (float& sample : signal) sample = Plus ? sample + number : sample * number;
	} else {
		const Signal& other = Get<Signal>(L, 2);
		// For a sum the shorter signal is filled up with zeros, so the loop below need only cover
		// what both have.
		signal.resize(Plus ? std::max(signal.size(), other.size()) : std::min(signal.size(), other.size()));
		for (std::size_t i = 0; i < std::min(signal.size(), other.size()); i++) {
			signal[i] = Plus ? signal[i] + other[i] : signal[i] * other[i];
		}
	}
	return PushSignal(L, std::move(signal));
}

// Notes

Notes NotesAt(lua_State* L, int index) {
	// Lets plain text stand wherever notes are wanted, also on either side of the .. that
	// JoinNotes serves.
	return lua_isstring(L, index) ? ReadNotes(lua_tostring(L, index)) : Get<Notes>(L, index);
}

int MakeChords(lua_State* L) { return Push(L, HoldChords(luaL_checkstring(L, 1), luaL_checkstring(L, 2))); }

int MakeOver(lua_State* L) {
	return Push(L, PlayOver(luaL_checkstring(L, 1), luaL_checkstring(L, 2), luaL_checkstring(L, 3)));
}

int JoinNotes(lua_State* L) {
	Notes notes = NotesAt(L, 1);
	notes.Append(NotesAt(L, 2));
	return Push(L, std::move(notes));
}

int HertzOf(lua_State* L) {
	// A4 is key 69 and gives 440, A3 is 57 and gives 220.
	lua_pushnumber(L, 440 * std::exp2(float(ReadKey(luaL_checkstring(L, 1)) - 69) / 12));
	return 1;
}

// Results

// Brings the sound to its level and lets it end where nothing is heard any more.
void Finish(lua_State* L, std::vector<Signal> channels, float level, std::size_t loop) {
	Session& session = SessionOf(L);
	if (!session.result.empty()) throw std::runtime_error("a score makes one sound only");
	std::size_t length = 0;
	for (const Signal& channel : channels) length = std::max(length, channel.size());
	// One gain for both channels keeps their balance. A sound measured at -26 that should have -20
	// gets 6 decibels, about twice the amplitude. It is measured before the loop is closed.
	float gain = std::pow(10.f, (level - Loudness(channels)) / 20), peak = 0;
	std::size_t end = 0;
	for (Signal& channel : channels) {
		channel.resize(length);
		if (loop) CloseLoop(channel, loop);
		for (std::size_t i = 0; i < channel.size(); i++) {
			channel[i] *= gain;
			peak = std::max(peak, std::abs(channel[i]));
			// The end is the last audible sample of either channel, so both are cut at the same
			// place. The threshold is about -70 decibels.
			if (std::abs(channel[i]) > 0.0003f) end = std::max(end, i + 1);
		}
	}
	// Samples that aren't numbers don't raise the peak either, as std::max keeps its first value
	// then, so a sound made of them alone also ends here.
	if (!(peak > 0)) throw std::runtime_error("nothing sounds");
	// Rounded up, so that following the advice is enough: a peak of 1.9 is 6.02 decibels over and
	// asks for 7.
	if (peak > 0.95f) {
		throw std::runtime_error("too loud for its peaks: lower the level by " +
								 std::to_string(int(std::ceil(20 * std::log10(peak / 0.95f)))));
	}
	// A loop keeps its exact length and its closed seam; trimming or fading would break both.
	if (!loop) {
		for (Signal& channel : channels) {
			channel.resize(end);
			Fade(channel, 0, 0.002f);
		}
	}
	session.result = std::move(channels);
}

int MakeSound(lua_State* L) {
	luaL_checktype(L, 1, LUA_TTABLE);
	std::vector<Signal> channels;
	// The first gap ends the list. Each channel is copied, so what stays on the stack no longer
	// matters.
	for (int i = 1; lua_rawgeti(L, 1, i) != LUA_TNIL; i++) {
		if (i > 2) throw std::runtime_error("a sound has one channel or two");
		channels.push_back(Get<Signal>(L, -1));
	}
	if (channels.empty()) throw std::runtime_error("nothing sounds");
	// The loop is given in seconds, and 0 means that the sound ends by itself.
	Finish(L, std::move(channels), Field(L, 1, "level", -30), SampleCount(Field(L, 1, "loop", 0)));
	return 0;
}

// The function at the top of the stack, as an instrument.
Part::Instrument InstrumentOnTop(lua_State* L) {
	luaL_checktype(L, -1, LUA_TFUNCTION);
	// Takes the function off the stack and keeps it in the registry, where the collector can't
	// reach it until the state closes. The instrument must therefore not be used after that.
	int function = luaL_ref(L, LUA_REGISTRYINDEX);
	return [L, function](float hertz, float seconds, float loudness) {
		// Remembers the height of the stack, because the function may return one signal or more:
		// whatever lies above it afterwards is a result. They are copied before the stack is cut
		// back.
		int top = lua_gettop(L);
		lua_rawgeti(L, LUA_REGISTRYINDEX, function);
		for (float argument : {hertz, seconds, loudness}) lua_pushnumber(L, argument);
		lua_call(L, 3, LUA_MULTRET);
		std::vector<Signal> channels;
		for (int i = top + 1; i <= lua_gettop(L); i++) channels.push_back(Get<Signal>(L, i));
		if (channels.empty()) throw std::runtime_error("an instrument gave no sound");
		lua_settop(L, top);
		return channels;
	};
}

int MakeMusic(lua_State* L) {
	luaL_checktype(L, 1, LUA_TTABLE);
	float tempo = Field(L, 1, "tempo", 100);
	int beats = int(Field(L, 1, "beats", 4)), bars = 0;
	std::vector<Part> parts;
	for (int i = 1; lua_rawgeti(L, 1, i) != LUA_TNIL; i++) {
		// A fixed index, since -1 would mean something else after each push below.
		int table = lua_gettop(L);
		Part part;
		lua_rawgeti(L, table, 1);
		part.instrument = InstrumentOnTop(L);
		lua_rawgeti(L, table, 2);
		part.notes = NotesAt(L, -1);
		part.volume = Field(L, table, "volume", part.volume);
		part.pan = Field(L, table, "pan", part.pan);
		part.room = Field(L, table, "room", part.room);
		part.strum = Field(L, table, "strum", part.strum);
		// All parts must be equally long, because the loop's length is taken from the bars. The
		// first part has nothing to compare with.
		if (bars && part.notes.bars != bars) {
			throw std::runtime_error("part " + std::to_string(i) + " has " + std::to_string(part.notes.bars) +
									 " bars, the first one " + std::to_string(bars));
		}
		bars = part.notes.bars;
		parts.push_back(std::move(part));
		// Drops the part's table and all that was pushed for it, so the stack doesn't grow with
		// the number of parts.
		lua_settop(L, table - 1);
	}
	lua_getfield(L, 1, "loop");
	// Music loops unless the score says loop = false; leaving the field out counts as yes.
	bool loops = lua_isnil(L, -1) || lua_toboolean(L, -1);
	// Eight bars of 4 beats at a tempo of 120 make 16 seconds. Notes and echo that ring on past
	// this are laid over the beginning in Finish.
	std::size_t length = SampleCount(float(bars * beats) * 60 / tempo);
	Finish(L, Perform(parts, tempo, beats), Field(L, 1, "level", -20), loops ? length : 0);
	return 0;
}

// A new function needs its Guarded here, or its exceptions would run through Lua's own code.
constexpr luaL_Reg Words[] = {{"Sine", Guarded<PlayWave<Wave::Sine>>},
							  {"Triangle", Guarded<PlayWave<Wave::Triangle>>},
							  {"Saw", Guarded<PlayWave<Wave::Saw>>},
							  {"Square", Guarded<PlayWave<Wave::Square>>},
							  {"Noise", Guarded<PlayNoise>},
							  {"Pluck", Guarded<PlayPluck>},
							  {"Scatter", Guarded<PlayScatter>},
							  {"Chords", Guarded<MakeChords>},
							  {"Over", Guarded<MakeOver>},
							  {"Hertz", Guarded<HertzOf>},
							  {"Sound", Guarded<MakeSound>},
							  {"Music", Guarded<MakeMusic>},
							  {nullptr, nullptr}};

// Pass is both an enumeration and a function template here. In front of :: only the enumeration is
// considered, while the outer name finds the function.
constexpr luaL_Reg Changes[] = {{"Low", Guarded<Pass<Pass::Low>>},   {"High", Guarded<Pass<Pass::High>>},
								{"Band", Guarded<Pass<Pass::Band>>}, {"Strike", Guarded<StrikeSignal>},
								{"Shape", Guarded<ShapeSignal>},     {"Fade", Guarded<FadeSignal>},
								{"Speed", Guarded<RespeedSignal>},   {"At", Guarded<DelaySignal>},
								{"Room", Guarded<AddRoom>},          {nullptr, nullptr}};

void Open(lua_State* L) {
	// Each call makes the library a global and also leaves it on the stack, which is cleared at
	// the end. Scores get neither io nor os.
	luaL_requiref(L, "_G", luaopen_base, 1);
	luaL_requiref(L, "math", luaopen_math, 1);
	luaL_requiref(L, "string", luaopen_string, 1);
	luaL_requiref(L, "table", luaopen_table, 1);
	lua_pushglobaltable(L);
	luaL_setfuncs(L, Words, 0);

	luaL_newmetatable(L, Kind<Signal>);
	luaL_newlib(L, Changes);
	// Makes the changes callable as methods, as in signal:Low(500).
	lua_setfield(L, -2, "__index");
	// Lua uses these when either side is a signal, so Combine must expect a number on the left
	// too.
	constexpr luaL_Reg operators[] = {{"__add", Guarded<Combine<true>>},
									  {"__mul", Guarded<Combine<false>>},
									  {"__gc", Delete<Signal>},
									  {nullptr, nullptr}};
	luaL_setfuncs(L, operators, 0);

	luaL_newmetatable(L, Kind<Notes>);
	constexpr luaL_Reg joins[] = {{"__concat", Guarded<JoinNotes>}, {"__gc", Delete<Notes>}, {nullptr, nullptr}};
	luaL_setfuncs(L, joins, 0);
	lua_settop(L, 0);
}

}

std::vector<Signal> PlayScore(const std::vector<std::string>& files) {
	Session session;
	// Closing the state destroys all signals and notes left in it. The session is declared first
	// and so outlives the state that points to it.
	std::unique_ptr<lua_State, decltype(&lua_close)> state(luaL_newstate(), lua_close);
	lua_State* L = state.get();
	*static_cast<Session**>(lua_getextraspace(L)) = &session;
	Open(L);
	for (const std::string& file : files) {
		// The "t" accepts source text only, no compiled chunks. Whether loading or running fails,
		// the message is on top of the stack.
		if (luaL_loadfilex(L, file.c_str(), "t") || lua_pcall(L, 0, 0, 0))
			throw std::runtime_error(lua_tostring(L, -1));
	}
	// Needs at least one file, as the last one is named in the message.
	if (session.result.empty()) throw std::runtime_error(files.back() + ": no Sound and no Music");
	// A member of a local isn't moved by itself on return, so without the move all samples would
	// be copied.
	return std::move(session.result);
}
