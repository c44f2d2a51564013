/*
 * Emits particles, moves them and works out how they look at their age. OnFrame or Simulate passes
 * time to Step, which ages and moves the particles, removes the dead, and while playing emits new
 * ones from the rate and the bursts. Stopping ends the emission, but the particles left live on
 * unless they are cleared. TileOf and AppearanceOf derive the tile, size and colour from a
 * particle without changing it.
 */
#include "engine/picture/Particles.h"

#include "engine/base/Random.h"
#include "engine/base/Time.h"
#include "engine/picture/Material.h"
#include "engine/picture/RenderScene.h"
#include "engine/world/Publish.h"

#include <algorithm>
#include <cmath>

COMPONENT(ParticleSystem)

void ReadField(const ContentValue& value, ParticleSystem::Range& field, ContentReader& reader) {
	// A single number such as 3 gives the range 3 to 3, so that Draw has no spread. Anything else
	// is read as a pair of ends.
	if (value.Is(ContentValue::Kind::Number)) {
		field.from = field.to = float(value.number);
	} else {
		Vector2 ends;
		ReadField(value, ends, reader);
		field = {ends.x, ends.y};
	}
}

namespace {

constexpr float earth = 9.81f;

float Draw(ParticleSystem::Range range) { return Random::Range(range.from, range.to); }

}

void ParticleSystem::Burst::Publish(Publisher& fields) {
	fields.Optional("time", &Burst::time);
	fields.Optional("count", &Burst::count);
}

void ParticleSystem::Sheet::Publish(Publisher& fields) {
	fields.Required("across", &Sheet::across);
	fields.Required("down", &Sheet::down);
	fields.Optional("animation", &Sheet::animation);
	fields.Optional("row", &Sheet::row);
	fields.Optional("cycles", &Sheet::cycles);
	fields.Optional("frameOverTime", &Sheet::frameOverTime);
	fields.Optional("constantFrame", &Sheet::constantFrame);
}

Rect ParticleSystem::Sheet::TileOf(const Particle& particle) const {
	if (across <= 0 || down <= 0) return {0, 0, 1, 1};
	const float age = particle.life > 0 ? particle.age / particle.life : 1;
	// A constantFrame above 0 shifts the progress so that it arrives there at the end of life: 0.5
	// runs from -0.5 to 0.5. A curve in frameOverTime overrides both.
	float progress = constantFrame > 0 ? constantFrame - (1 - age) : age;
	if (!frameOverTime.IsEmpty()) progress = frameOverTime.Evaluate(age);
	// floor keeps the share positive for negative progress too: -0.5 gives 0.5. On a sheet of 4 by
	// 2 with 2 cycles, age 0.75 gives 1.5 turns, share 0.5 and frame 4.
	const float turns = progress * float(cycles), share = turns - std::floor(turns);

	int frame = int(share * float(across * down));
	if (animation == Animation::FixedRow) frame = int(share * float(across)) + row * across;
	// The seed stays the same for the particle's life, and so does its tile, which may be any on
	// the sheet.
	if (animation == Animation::RandomRow) frame = particle.seed;
	// Also catches a share that was rounded up to 1, and a row beyond the sheet.
	frame %= across * down;
	const float width = 1 / float(across), height = 1 / float(down);
	// Frames count from the top row, but v counts from the bottom: frame 4 of a 4 by 2 sheet is at
	// (0, 0).
	return {float(frame % across) * width, float(down - 1 - frame / across) * height, width, height};
}

void ParticleSystem::Publish(Publisher& fields) {
	fields.Optional("duration", &ParticleSystem::duration);
	fields.Optional("loop", &ParticleSystem::loop);
	fields.Optional("playOnAwake", &ParticleSystem::playOnAwake);
	fields.Optional("simulationSpeed", &ParticleSystem::simulationSpeed);
	fields.Optional("unscaledTime", &ParticleSystem::unscaledTime);
	fields.Optional("rate", &ParticleSystem::rate);
	fields.Optional("bursts", &ParticleSystem::bursts);
	fields.Optional("maximum", &ParticleSystem::maximum);
	fields.Optional("life", &ParticleSystem::life);
	fields.Optional("speed", &ParticleSystem::speed);
	fields.Optional("size", &ParticleSystem::size);
	fields.Optional("rotation", &ParticleSystem::rotation);
	fields.Optional("spin", &ParticleSystem::spin);
	fields.Optional("color", &ParticleSystem::color);
	fields.Optional("endColor", &ParticleSystem::endColor);
	fields.Optional("sizeOverLife", &ParticleSystem::sizeOverLife);
	fields.Optional("opacityOverLife", &ParticleSystem::opacityOverLife);
	fields.Optional("shape", &ParticleSystem::shape);
	fields.Optional("angle", &ParticleSystem::angle);
	fields.Optional("radius", &ParticleSystem::radius);
	fields.Optional("box", &ParticleSystem::box);
	fields.Optional("gravity", &ParticleSystem::gravity);
	fields.Optional("drift", &ParticleSystem::drift);
	fields.Optional("turbulence", &ParticleSystem::turbulence);
	fields.Optional("scaling", &ParticleSystem::scaling);
	fields.Optional("inWorld", &ParticleSystem::inWorld);
	fields.Optional("stretch", &ParticleSystem::stretch);
	fields.Optional("sheet", &ParticleSystem::sheet);
	fields.Optional("material", &ParticleSystem::_material);
	fields.Optional("draws", &ParticleSystem::_draws);
	fields.Operation("Play", &ParticleSystem::Play);
}

void ParticleSystem::OnEnable() {
	RenderScene::Current().particles.push_back(this);
	_before = Host().Position();
	// Starts this system alone. Those below it have their own OnEnable and playOnAwake.
	if (playOnAwake) Play(false);
}

void ParticleSystem::OnDisable() {
	std::erase(RenderScene::Current().particles, this);
	Stop(false, true);
}

template <class Act>
void ParticleSystem::WithChildren(bool all, Act act) {
	if (!all) return act(*this);
	for (const Ref<ParticleSystem>& system : Host().GetAllBelow<ParticleSystem>()) act(*system);
}

void ParticleSystem::Play(bool withChildren) {
	WithChildren(withChildren, [](ParticleSystem& system) {
		// A paused system goes on from where it was. Any other starts its time again but keeps its
		// living particles.
		if (system._state != State::Paused) system._time = system._due = 0;
		system._state = State::Playing;
	});
}

void ParticleSystem::Stop(bool withChildren, bool clear) {
	WithChildren(withChildren, [clear](ParticleSystem& system) {
		system._state = State::Stopped;
		if (clear) system._particles.clear();
	});
}

void ParticleSystem::Pause(bool withChildren) {
	WithChildren(withChildren, [](ParticleSystem& system) {
		if (system._state == State::Playing) system._state = State::Paused;
	});
}

void ParticleSystem::Clear(bool withChildren) {
	WithChildren(withChildren, [](ParticleSystem& system) { system._particles.clear(); });
}

bool ParticleSystem::IsAlive(bool withChildren) const {
	if (_state != State::Stopped || !_particles.empty()) return true;
	if (!withChildren) return false;
	for (const Ref<ParticleSystem>& system : Host().GetAllBelow<ParticleSystem>()) {
		// Asks without children, since GetAllBelow already lists the deeper ones.
		if (system->IsAlive(false)) return true;
	}
	return false;
}

// Works in steps of at most 0.05 seconds, so 0.12 becomes 0.05, 0.05 and 0.02. simulationSpeed
// doesn't apply here. The system ends up paused, so Play continues from this moment, unless it ran
// out during the steps and stopped.
void ParticleSystem::Simulate(float seconds, bool withChildren, bool restart) {
	WithChildren(withChildren, [=](ParticleSystem& system) {
		if (restart) {
			system._particles.clear();
			system._time = system._due = 0;
		}
		system._state = State::Playing;
		for (float left = seconds; left > 0; left -= 0.05f) system.Step(std::min(left, 0.05f));
		if (system._state == State::Playing) system._state = State::Paused;
	});
}

void ParticleSystem::OnFrame() {
	// A stopped system keeps stepping until its last particle is gone.
	if (_state == State::Paused || (_state == State::Stopped && _particles.empty())) return;
	Step((unscaledTime ? Time::UnscaledDelta() : Time::Delta()) * simulationSpeed);
	// Comes after Step, because Emit needs the position of the frame before.
	_before = Host().Position();
}

void ParticleSystem::Step(float seconds) {
	if (seconds <= 0) return;
	if (_time == 0) _before = Host().Position(); // no particles along the way from an earlier position
	for (Particle& particle : _particles) {
		particle.age += seconds;
		// Gravity builds up in the particle's own velocity. Drift and turbulence move it during
		// this step but aren't kept, so they don't accelerate it.
		particle.velocity.y -= gravity * earth * seconds;
		Vector3 velocity = particle.velocity + drift;
		if (turbulence > 0) {
			const Vector3& p = particle.position;
			float t = particle.age * 2;
			velocity +=
				Vector3{std::sin(p.y * 1.7f + t), std::sin(p.z * 1.3f + t * 0.8f) * 0.5f, std::sin(p.x * 1.9f - t)} *
				turbulence;
		}
		particle.position += velocity * seconds;
		particle.rotation += particle.spin * seconds;
	}
	// Removing the dead before emitting makes room under the maximum.
	std::erase_if(_particles, [](const Particle& particle) { return particle.age >= particle.life; });
	if (_state != State::Playing) return;

	float before = _time;
	_time += seconds;
	bool isEmitting = loop || before < duration;
	if (isEmitting) {
		// Without a loop, just the part of the step before the end counts: with duration 1, a step
		// of 0.5 from 0.75 emits for 0.25 seconds.
		_due += rate * (loop ? seconds : std::min(seconds, duration - before));
		int count = int(_due);
		// The fraction is carried over: at rate 10, a step of 0.25 is due 2.5 and emits 2, and the
		// next has 3 due.
		_due -= float(count);
		Emit(count);
		for (const Burst& burst : bursts) {
			// In a loop, a long step may pass the same burst several times.
			float time = burst.time;
			while (loop && duration > 0 && time < before) time += duration;
			// The step covers `before` but not its end, so a burst at 0 fires in the first step
			// and none fires twice at a border. With duration 1 and a burst at 0.5, a looping step
			// from 0.75 to 2.75 fires at 1.5 and 2.5.
			for (; time >= before && time < _time; time += duration) {
				Emit(burst.count);
				if (!loop || duration <= 0) break;
			}
		}
		// Wrapped after the bursts, which compare with the unwrapped time.
		if (loop && duration > 0) {
			while (_time >= duration) _time -= duration;
		}
	} else if (_particles.empty()) {
		// A system that doesn't loop stops by itself once its duration is over and its particles
		// are gone.
		_state = State::Stopped;
	}
}

void ParticleSystem::Emit(int count) {
	// What goes beyond the maximum is dropped, not emitted later.
	count = std::min(count, maximum - int(_particles.size()));
	if (count <= 0) return;
	// Reserves memory for the highest count of a steady stream at once.
	_particles.reserve(std::size_t(std::min(float(maximum), rate * std::max(life.from, life.to) + 2)));
	// Particles in the world are stored in world space and stay behind when the object moves.
	// Others are stored relative to the object.
	const Matrix4x4 space = inWorld ? Host().LocalToWorld() : Matrix4x4();
	// The way since the last frame. Each particle is set back by a random share of it, so a fast
	// object leaves a trail without gaps.
	const Vector3 moved = inWorld ? Host().Position() - _before : Vector3();
	const bool isShapeOnly = scaling == Scaling::Shape;
	const float scale = isShapeOnly ? 1 : std::abs(Host().LocalScale().y);
	// With Scaling::Shape the object's scale widens the places where particles start, but not
	// their speed or size.
	const Matrix4x4 turn = inWorld && isShapeOnly ? Matrix4x4::Pose({}, Host().Rotation()) : space;
	for (int i = 0; i < count; i++) {
		Vector3 at, way = Vector3::Up;
		switch (shape) {
		case Shape::Point:
			way = Random::InsideUnitSphere().Normalized();
			break;
		case Shape::Sphere:
			way = Random::InsideUnitSphere();
			at = way * radius;
			way = way.Normalized();
			break;
		case Shape::Cone: {
			Vector2 p = Random::InsideUnitCircle();
			at = Vector3{p.x, 0, p.y} * radius;
			float lean = std::tan(angle * DegreesToRadians);
			// The lean grows from the middle to the rim: with an angle of 45 the tangent is 1, so
			// a particle at the rim leaves at 45 degrees and one in the middle straight up.
			way = Vector3{p.x * lean, 1, p.y * lean}.Normalized();
			break;
		}
		case Shape::Box:
			at = Scale(box, {Random::Value() - 0.5f, Random::Value() - 0.5f, Random::Value() - 0.5f});
			break;
		}
		Particle particle;
		particle.position = space.Point(at) - moved * Random::Value();
		particle.velocity = turn.Direction(way * Draw(speed));
		particle.age = 0;
		particle.life = Draw(life);
		particle.size = Draw(size) * scale;
		particle.rotation = Draw(rotation);
		particle.spin = Draw(spin);
		// TileOf takes the remainder of this for its frame, so a negative seed would give a tile
		// outside the sheet.
		particle.seed = std::int32_t(++_emitted * 2654435761u >> 8); // a multiplicative hash, never negative
		_particles.push_back(particle);
	}
}

// The curves multiply what the particle started with: size 2 and a curve value of 0.5 show as 1. A
// life of 0 counts as its end.
ParticleSystem::Appearance ParticleSystem::AppearanceOf(const Particle& particle) const {
	float progress = particle.life > 0 ? particle.age / particle.life : 1;
	Appearance seen{particle.size, Lerp(color, endColor, progress)};
	if (!sizeOverLife.IsEmpty()) seen.size *= sizeOverLife.Evaluate(progress);
	if (!opacityOverLife.IsEmpty()) seen.color.a *= opacityOverLife.Evaluate(progress);
	return seen;
}
