layout(location = 0) in vec3 at;
layout(location = 1) in vec2 uv;
layout(location = 2) in vec4 colour;
// How grey it is, and whether the picture is painted in tones instead of colours.
layout(location = 3) in vec2 change;
uniform vec4 scale;
// Nothing flat is seen in perspective.
noperspective out vec2 pictureUv;
noperspective out vec4 tint;
flat out vec2 changed;

void main() {
    pictureUv = uv;
    tint = colour;
    changed = change;
    gl_Position = vec4(at.xy * scale.xy + scale.zw, at.z, 1);
}
