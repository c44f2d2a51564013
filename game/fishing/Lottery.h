#pragma once

#include "engine/base/Random.h"

namespace fishing {

// The index of one of the entries, each as likely as its weight. Without any weight it is the first.
template <class Entries, class WeightOf>
int DrawByWeight(const Entries& entries, WeightOf weightOf) {
	float total = 0;
	for (const auto& entry : entries) total += weightOf(entry);
	float lot = Random::Range(0.0f, total);
	int index = 0;
	for (const auto& entry : entries) {
		const float weight = weightOf(entry);
		if (weight > 0 && lot <= weight) return index;
		lot -= weight;
		index++;
	}
	return 0;
}

}
