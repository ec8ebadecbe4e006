// Light behind somebody who is shown large: a soft glow with rays, and around it the dusk that lets it shine.
in vec2 at;
uniform vec3 colour, haze;
uniform vec2 centre;
uniform float aspect;
out vec4 result;

void main() {
    vec2 away = (at - centre) * vec2(aspect, 1);
    float far = length(away), turn = atan(away.y, away.x);
    float rays = smoothstep(0.3, 0.9, 0.5 + 0.5 * sin(turn * 13.0 + 0.6 * sin(turn * 5.0)));
    float glow = 0.24 * exp(-far * far * 4.0) + 0.20 * rays * exp(-far * 1.5);
    // White wings must stand out from a bright sky.
    float veil = 0.20 + 0.24 * smoothstep(0.35, 1.3, far);
    vec3 dusk = vec3(0.06, 0.13, 0.29);
    // Haze lies over the ground, so that the eye stays above it.
    float low = 0.72 * smoothstep(0.34, 0.10, at.y);
    vec3 drift = mix(haze * vec3(0.14, 0.32, 0.64), haze, 0.12 + 0.36 * smoothstep(0.0, 0.30, at.y));
    result = vec4(colour * glow + mix(dusk * veil, drift, low), mix(veil, 1.0, low));
}
