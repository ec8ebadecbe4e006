noperspective in vec2 pictureUv;
noperspective in vec4 tint;
flat in float greyness;
uniform sampler2D picture;
out vec4 result;

void main() {
    vec4 c = texture(picture, pictureUv) * tint;
    result = vec4(mix(c.rgb, vec3(dot(c.rgb, vec3(0.3, 0.59, 0.11))), greyness), c.a);
}
