// A soft shadow under somebody's feet, darkest where they touch the ground.
in vec2 at;
uniform vec2 centre, size;
out vec4 result;

void main() {
    float far = length((at - centre) / size);
    result = vec4(0.0, 0.0, 0.0, 0.34 * smoothstep(1.0, 0.35, far) + 0.30 * smoothstep(0.62, 0.0, far));
}
