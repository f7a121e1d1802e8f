#include "engine/draw/Shader.h"

#include <GLES3/gl3.h>

#include "engine/base/Log.h"

namespace {

GLuint Compile(GLenum kind, const std::string& text) {
  const std::string whole = "#version 300 es\nprecision mediump float;\nprecision mediump int;\n" + text;
  const char* const source = whole.c_str();
  const GLuint shader = glCreateShader(kind);
  glShaderSource(shader, 1, &source, nullptr);
  glCompileShader(shader);
  GLint compiled = 0;
  glGetShaderiv(shader, GL_COMPILE_STATUS, &compiled);
  if (!compiled) {
    char why[1024] = "";
    glGetShaderInfoLog(shader, sizeof why, nullptr, why);
    Log::Error(std::string("A shader doesn't compile: ") + why);
  }
  return shader;
}

}  // namespace

Shader::Shader(const std::string& vertex, const std::string& fragment) : id_(glCreateProgram()) {
  for (const GLuint part : {Compile(GL_VERTEX_SHADER, vertex), Compile(GL_FRAGMENT_SHADER, fragment)}) {
    glAttachShader(id_, part);
    glDeleteShader(part);
  }
  glLinkProgram(id_);
  GLint linked = 0;
  glGetProgramiv(id_, GL_LINK_STATUS, &linked);
  if (!linked) {
    char why[1024] = "";
    glGetProgramInfoLog(id_, sizeof why, nullptr, why);
    Log::Error(std::string("Two shaders don't link: ") + why);
  }
}

void Shader::Use() const { glUseProgram(id_); }
int Shader::Find(const char* uniform) const { return glGetUniformLocation(id_, uniform); }
