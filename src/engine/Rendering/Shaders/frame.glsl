// What all shaders of a frame share. FrameValues.cs has the same fields in the same order.
layout(std140) uniform Frame
{
    mat4 worldToClip;
    mat4 worldToShadow;
    vec4 eye;           // w: seconds
    vec4 sunWay;        // toward the sun; w: blur of its shadows, as a part of their map
    vec4 sunColor;
    vec4 skyLight;
    vec4 sideLight;     // w: how far daylight drowns weak glows
    vec4 groundLight;
    vec4 fogColor;      // w: density
    vec4 fogShape;      // start, height of its top, thinning above, most
    vec4 wind;          // direction x and z, phase, strength
    vec4 screen;        // width, height and their inverses
    vec4 clouds;        // shadow of clouds: scale, drift x and z; w: pixels along a tile of lamps
    vec4 lampShadow;    // the lamps that throw shadows, -1 for none
    mat4 clipToWorld;
    vec4 cloudLayers;   // how dark each kind of cloud is
    vec4 lampPlace[64]; // w: 1 / range
    vec4 lampColor[64]; // w: cosine where a spot's edge begins
    vec4 lampWay[64];   // w: cosine of a spot's edge, -2 for a light that shines all around
};

// Where a place lies in the round picture around a lamp: the ground under it in the middle, what is
// a little higher than the lamp at the rim. Below 0, the last part is out of the picture.
vec3 lampMap(vec3 place, float number, out float inside)
{
    vec4 lamp = lampPlace[int(number)];
    vec3 way = place - lamp.xyz;
    float far = length(way);
    way /= far;
    inside = 0.45 - way.y;
    return vec3(way.xz / (max(1.0 - way.y, 0.3) * 1.63) * 0.5 + 0.5, far * lamp.w);
}

float fogAt(vec3 place)
{
    float way = max(distance(place, eye.xyz) - fogShape.x, 0.0);
    float thin = exp(-max(place.y - fogShape.y, 0.0) * fogShape.z);
    return min(1.0 - exp(-way * thin * fogColor.w), fogShape.w);
}
