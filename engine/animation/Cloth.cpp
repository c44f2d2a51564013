/*
 * Registers the Cloth component, whose setters all do nothing.
 */
#include "engine/animation/Cloth.h"

#include "engine/world/Publish.h"

COMPONENT(Cloth)
