#pragma once

// Private to engine/picture: the source text that all shaders share.

struct Program;
struct Shader;

namespace shaderText {

Program Link(const Shader& shader, int variant, int needs);
// Replaces a shader that doesn't compile: draws everything in pink.
Program LinkBroken(const Shader& shader, int variant);

inline constexpr int MostLamps = 16;
inline constexpr int MostLampsAtLowQuality = 8;

} // namespace shaderText
