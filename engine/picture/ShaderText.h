#pragma once

// Private to engine/picture: the part of every shader that content doesn't write.

struct Program;
struct Shader;

namespace shaderText {

Program Link(const Shader& shader, int variant);
// Stands in for one that has an error: everything is pink.
Program LinkBroken(const Shader& shader, int variant);

inline constexpr int MostLamps = 16;

} // namespace shaderText
