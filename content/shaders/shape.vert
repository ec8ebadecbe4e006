#include "body.glsl"
uniform mat4 camera;

void main() { gl_Position = vec4(worldPoint(), 1) * camera; }
