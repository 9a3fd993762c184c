// What all shaders of a frame share. FrameBlock.cs has the same fields in the same order.
layout(std140) uniform Frame
{
    mat4 worldToClip;
    mat4 worldToShadow;
    vec4 eye;           // w: seconds
    vec4 sunWay;        // toward the sun; w: blur of its shadows, in texels
    vec4 sunColor;
    vec4 skyLight;      // w: 1 when lamps are in view
    vec4 sideLight;     // w: how far daylight drowns weak glows
    vec4 groundLight;
    vec4 fogColor;      // w: density
    vec4 fogShape;      // start, height of its top, thinning above, most
    vec4 wind;          // direction x and z, phase, strength
    vec4 screen;        // width, height and their inverses
    vec4 clouds;        // shadow of clouds: strength, scale, drift x and z
    mat4 clipToWorld;
    vec4 lampPlace[64]; // w: 1 / range
    vec4 lampColor[64]; // w: cosine where a spot's edge begins
    vec4 lampWay[64];   // w: cosine of a spot's edge, -2 for a light that shines all around
};

float fogAt(vec3 place)
{
    float way = max(distance(place, eye.xyz) - fogShape.x, 0.0);
    float thin = exp(-max(place.y - fogShape.y, 0.0) * fogShape.z);
    return min(1.0 - exp(-way * thin * fogColor.w), fogShape.w);
}
