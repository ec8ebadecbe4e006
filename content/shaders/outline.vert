#include "body.glsl"
uniform mat4 camera;
uniform vec2 pixels;     // of the picture
uniform float thickness; // in pixels
uniform vec2 behind;     // what moves the depth away from the eye
uniform float softness;   // from near it is thinner and closer to the colour beside it
uniform vec4 side;       // a colour in place of the body's own, and whether there is one
out vec3 paint;

void main() {
    vec4 p = vec4(worldPoint(), 1) * camera;
    vec2 away = (vec4(worldNormal(), 0) * camera).xy * pixels;
    float size = length(away);
    away = size > 1e-4 ? away / size : vec2(0);
    // Glowing parts have none, and far bodies a thinner one.
    p.xy += away / pixels * 2.0 * thickness * (1.0 - traits.z / 255.0) * min(p.w, 9.0) * (1.0 - softness * (abs(colour.a * 255.0 - 254.0) < 0.5 ? 1.0 : 0.2));
    paint = colour.rgb * colour.rgb * mix(vec3(0.34, 0.26, 0.36), vec3(0.50, 0.36, 0.42), softness) + vec3(0.035, 0.02, 0.05);
    paint = mix(paint, side.rgb, side.a);
    p.z = (p.z + behind.x) / (p.w + behind.y) * p.w;
    gl_Position = p;
}
