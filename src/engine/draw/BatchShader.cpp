/*
 * Compiles the shaders that draw batches of triangles, and keeps each variant once it is made. All
 * variants share one source: the constructor puts `#define` lines before the fragment text, which
 * switch its parts on or off. `For` is the way in, and it needs a current GL context, since a
 * first request compiles.
 */
#include "engine/draw/BatchShader.h"

#include <GLES3/gl3.h>

#include <map>
#include <string>

namespace {

// The locations match the attributes that `Canvas::Submit` sets up. The tint is multiplied by its
// own alpha here, as the canvas blends with `GL_ONE`.
constexpr char VertexText[] = R"(
layout(location = 0) in highp vec2 at;
layout(location = 1) in highp vec2 uv;
layout(location = 2) in vec4 tint;
layout(location = 3) in vec4 paint;
layout(location = 4) in uvec2 look;
uniform highp vec4 view;
out highp vec2 place;
out vec4 color;
flat out uint page;
flat out vec4 toward;
flat out float grey;
void main() {
  gl_Position = vec4(at * view.xy + view.zw, 0, 1);
  place = uv;
  color = vec4(tint.rgb * tint.a, tint.a);
  page = look.x;
  toward = paint;
  grey = look.y > 0u ? 1.0 : 0.0;
})";

// The cutout tests the picture's own alpha, before the tint can lower it. `toward.rgb` is
// multiplied by `pixel.a` because the colours here already contain their alpha; with `toward.a` at
// 0, the pixel stays as it is.
constexpr char FragmentText[] = R"(
in highp vec2 place;
in vec4 color;
flat in uint page;
flat in vec4 toward;
flat in float grey;
uniform sampler2D page0, page1, page2, page3, page4, page5, page6, page7;
out vec4 pixel;
// A page at half its size is read from the full picture: its smaller copy would be filtered twice, and look soft. The
// smallest copy is read from 2 to the power of 1.5 + 0.75 on, which is `SmallestFrom`.
const float Sharper = -0.75;
void main() {
#if PAGES == 1
  pixel = texture(page0, place, Sharper);
#elif PAGES == 2
  pixel = page == 0u ? texture(page0, place, Sharper) : texture(page1, place, Sharper);
#else
  switch (page) {
    case 0u: pixel = texture(page0, place, Sharper); break;
    case 1u: pixel = texture(page1, place, Sharper); break;
    case 2u: pixel = texture(page2, place, Sharper); break;
#if PAGES == 8
    case 4u: pixel = texture(page4, place, Sharper); break;
    case 5u: pixel = texture(page5, place, Sharper); break;
    case 6u: pixel = texture(page6, place, Sharper); break;
    case 7u: pixel = texture(page7, place, Sharper); break;
#endif
    default: pixel = texture(page3, place, Sharper); break;
  }
#endif
#if CUTOUT
  if (pixel.a < 0.5) discard;
#endif
  pixel *= color;
#if EFFECTS
  vec3 goal = mix(toward.rgb * pixel.a, vec3(dot(pixel.rgb, vec3(0.299, 0.587, 0.114))), grey);
  pixel.rgb = mix(pixel.rgb, goal, toward.a);
#endif
})";

}  // namespace

BatchShader::BatchShader(int pages, bool effects, bool cutout)
    : Program(VertexText, "#define PAGES " + std::to_string(pages) + "\n#define EFFECTS " + std::to_string(effects) +
                              "\n#define CUTOUT " + std::to_string(cutout) + FragmentText),
      View(Program.Find("view")) {
  // `glUniform1i` writes to the program in use. Sampler `i` reads texture unit `i`, where
  // `Canvas::Submit` binds page `i`.
  Program.Use();
  for (int i = 0; i < 8; ++i) glUniform1i(Program.Find(("page" + std::to_string(i)).c_str()), i);
}

const BatchShader& BatchShader::For(int pages, bool effects, bool cutout) {
  static std::map<int, BatchShader> made;
  // Rounding up keeps the variants few: 3 pages use the shader for 4, and 5 use that for 8.
  const int size = pages > 4 ? 8 : pages > 2 ? 4 : pages;
  // The two lowest bits are free for the flags: 3 pages with effects and no cutout give 4 * 4 + 2
  // = 18.
  const int key = size * 4 + effects * 2 + cutout;
  const auto found = made.find(key);
  // The reference stays valid, since a `std::map` never moves its entries.
  return found != made.end() ? found->second : made.emplace(key, BatchShader(size, effects, cutout)).first->second;
}
