// A part of a picture made smaller. Each pixel weighs all that it covers and takes a little off again for what lies
// beside it, so edges are smooth and faces stay sharp.
uniform sampler2D picture;
uniform vec4 part;  // its first pixel, and how many there are
uniform vec4 place; // where it goes, and how large it becomes there
out vec4 result;

float weight(float away) {
    return away < 1. ? (1.5 * away - 2.5) * away * away + 1. : away < 2. ? ((2.5 - .5 * away) * away - 4.) * away + 2. : 0.;
}

void main() {
    vec2 step = part.zw / place.zw, middle = (gl_FragCoord.xy - place.xy) * step - .5;
    ivec2 low = ivec2(ceil(middle - 2. * step)), high = ivec2(floor(middle + 2. * step)), last = ivec2(part.zw) - 1;
    vec4 sum = vec4(0);
    float all = 0.;
    for (int y = low.y; y <= high.y; y++)
        for (int x = low.x; x <= high.x; x++) {
            float counts = weight(abs(float(x) - middle.x) / step.x) * weight(abs(float(y) - middle.y) / step.y);
            sum += texelFetch(picture, ivec2(part.xy) + clamp(ivec2(x, y), ivec2(0), last), 0) * counts;
            all += counts;
        }
    vec4 mean = clamp(sum / all, 0., 1.);
    result = vec4(min(mean.rgb, mean.a), mean.a);
}
