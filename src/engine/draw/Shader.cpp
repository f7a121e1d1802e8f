/*
 * Compiles a vertex and a fragment source, links them into a program and logs what fails. A fault
 * doesn't stop the constructor, so the object exists either way.
 */
#include "engine/draw/Shader.h"

#include <GLES3/gl3.h>

#include "engine/base/Log.h"

namespace {

// OpenGL asks the same of shaders and programs, each by functions of its own.
void Check(GLuint id, GLenum step, decltype(&glGetShaderiv) ask, decltype(&glGetShaderInfoLog) explain,
           const std::string& fault) {
  GLint done = 0;
  ask(id, step, &done);
  if (done) return;
  char why[1024] = "";
  explain(id, sizeof why, nullptr, why);
  Log::Error(fault + ": " + why);
}

GLuint Compile(GLenum kind, const std::string& text) {
  const std::string whole = "#version 300 es\nprecision mediump float;\nprecision mediump int;\n" + text;
  const char* const source = whole.c_str();
  const GLuint shader = glCreateShader(kind);
  glShaderSource(shader, 1, &source, nullptr);
  glCompileShader(shader);
  Check(shader, GL_COMPILE_STATUS, glGetShaderiv, glGetShaderInfoLog, "A shader doesn't compile");
  return shader;
}

}  // namespace

Shader::Shader(const std::string& vertex, const std::string& fragment) : id_(glCreateProgram()) {
  for (const GLuint part : {Compile(GL_VERTEX_SHADER, vertex), Compile(GL_FRAGMENT_SHADER, fragment)}) {
    glAttachShader(id_, part);
    // OpenGL only marks an attached shader for deletion, and keeps it as long as the program holds
    // it.
    glDeleteShader(part);
  }
  glLinkProgram(id_);
  Check(id_, GL_LINK_STATUS, glGetProgramiv, glGetProgramInfoLog, "Two shaders don't link");
}

void Shader::Use() const { glUseProgram(id_); }
// OpenGL answers -1 for a name the program doesn't use, and ignores values set there.
int Shader::Find(const char* uniform) const { return glGetUniformLocation(id_, uniform); }
