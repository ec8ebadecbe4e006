in vec3 paint;
uniform vec4 tint;
out vec4 result;

void main() { result = vec4(paint * tint.rgb, 1) * tint.a; }
