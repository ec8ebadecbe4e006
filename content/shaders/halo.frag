// Light behind somebody who is shown large: a soft glow with rays that fade outwards.
in vec2 at;
uniform vec3 colour;
uniform vec2 centre;
uniform float aspect;
out vec4 result;

void main() {
    vec2 away = (at - centre) * vec2(aspect, 1);
    float far = length(away), turn = atan(away.y, away.x);
    float rays = 0.5 + 0.5 * sin(turn * 13.0 + 0.6 * sin(turn * 5.0));
    float glow = exp(-far * far * 5.5) + 0.55 * smoothstep(0.25, 0.95, rays) * exp(-far * 1.9);
    result = vec4(colour * glow, 1);
}
