layout(location = 0) in vec3 at;
layout(location = 1) in vec2 uv;
layout(location = 2) in vec4 colour;
layout(location = 3) in float grey;
uniform vec4 scale;
// Nothing flat is seen in perspective.
noperspective out vec2 pictureUv;
noperspective out vec4 tint;
flat out float greyness;

void main() {
    pictureUv = uv;
    tint = colour;
    greyness = grey;
    gl_Position = vec4(at.xy * scale.xy + scale.zw, at.z, 1);
}
