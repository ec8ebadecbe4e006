// A soft and paler copy of a picture, laid over that part of it on which cards will lie, and the light that shines behind a prize.
in vec2 at;
uniform sampler2D picture;
uniform vec3 haze;
uniform vec3 soft;   // from where to where across the picture it becomes soft, and how pale it is there
uniform vec3 centre; // of the light, and how strong it is
uniform float aspect;
out vec4 result;

void main() {
    // Above and below the cards the place stays in focus.
    float edge = smoothstep(0.36, 0.48, abs(at.y - 0.5));
    float share = smoothstep(soft.x, soft.y, at.x) * (1.0 - 0.85 * edge);
    vec3 seen = mix(texture(picture, at).rgb, haze, soft.z);
    vec2 away = (at - centre.xy) * vec2(aspect, 1);
    float far = length(away), rays = smoothstep(0.35, 0.9, 0.5 + 0.5 * sin(atan(away.y, away.x) * 12.0));
    float light = centre.z * (0.60 * exp(-far * far * 9.0) + 0.36 * rays * exp(-far * 2.8));
    result = vec4(seen * share + vec3(1.0, 0.84, 0.46) * light, share);
}
