uniform float cover;
out vec4 result;

void main() { result = vec4(gl_FragCoord.z * cover, cover, 0, 1); }
