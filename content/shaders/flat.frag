noperspective in vec4 tint;
#ifdef PICTURE
noperspective in vec2 pictureUv;
uniform sampler2D picture;
#endif
#ifdef GREY
flat in float greyness;
#endif
out vec4 result;

void main() {
    vec4 c = tint;
#ifdef PICTURE
    c *= texture(picture, pictureUv);
#endif
#ifdef GREY
    c.rgb = mix(c.rgb, vec3(dot(c.rgb, vec3(0.3, 0.59, 0.11))), greyness);
#endif
    result = c;
}
