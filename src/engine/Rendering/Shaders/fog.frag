// A sheet of paper over whatever nobody has seen yet, with contours as a surveyor guessed them and a torn rim.
// A map of the ground says how thick it lies; what was seen long ago is only faded.
#include "frame.glsl"

uniform sampler2D uDepth;
uniform sampler2D uNoise;
uniform sampler2D _FogOfWar;
uniform mat4 _WorldToDecal;
uniform vec4 _Color;
uniform float _Wide;    // how many times as wide as the map the box is; beyond the map all is covered
out vec4 color;

const vec3 Ink = vec3(0.17, 0.13, 0.08);
const vec3 Rim = vec3(0.80, 0.74, 0.58);
const float Grid = 8.0;    // metres

float hash(vec2 p)
{
    return fract(sin(dot(p, vec2(127.1, 311.7))) * 43758.5453);
}

// The picture of noise has too few steps for lines.
float soft(vec2 p)
{
    vec2 cell = floor(p), f = fract(p);
    f = f * f * f * (f * (f * 6.0 - 15.0) + 10.0);
    return mix(mix(hash(cell), hash(cell + vec2(1, 0)), f.x), mix(hash(cell + vec2(0, 1)), hash(cell + vec2(1, 1)), f.x), f.y);
}

float line(float level, float spread, float inner, float outer)
{
    return 1.0 - smoothstep(inner, outer, abs(fract(level) - 0.5) / spread);
}

void main()
{
    vec2 uv = gl_FragCoord.xy * screen.zw;
    vec4 seen = clipToWorld * vec4(vec3(uv, texture(uDepth, uv).r) * 2.0 - 1.0, 1.0);
    vec3 place = seen.xyz / seen.w;
    vec3 inside = (_WorldToDecal * vec4(place, 1.0)).xyz;
    vec2 at = place.xz * 0.011;
    float large = texture(uNoise, at).r;
    float small = texture(uNoise, at * 2.7).g;
    float cloud = large * 0.65 + small * 0.35;
    // The rim wanders to and fro, so that no square of the map is seen.
    vec2 map = inside.xz * _Wide + 0.5 + (vec2(large, small) - 0.5) * 0.035;
    float thick = texture(_FogOfWar, map).a;
    float torn = (cloud - 0.5) * 0.30 + thick;
    float paper = smoothstep(0.70, 0.735, torn);
    float rim = paper * (1.0 - smoothstep(0.75, 0.80, torn));

    // Flat, whatever stands below.
    vec2 sheet = mix(eye.xz, place.xz, eye.y / max(eye.y - place.y, 0.01));
    float level = (soft(sheet * 0.035) + soft(sheet * 0.09 + 7.0) * 0.35) * 16.0;
    float wide = max(fwidth(level), 0.0001);
    float thin = 0.40 * line(level, wide, 0.4, 1.3);
    float bold = 0.75 * line(level / 5.0, wide / 5.0, 0.8, 1.8);
    vec2 squares = abs(fract(sheet / Grid) - 0.5) / max(fwidth(sheet / Grid), vec2(0.0001));
    float grid = 0.12 * (1.0 - smoothstep(0.3, 1.2, min(squares.x, squares.y)));

    vec3 tint = _Color.rgb * (0.9 + 0.2 * cloud);
    tint = mix(tint, Ink, max(max(thin, bold), grid) * 0.8);
    tint = mix(tint, Rim, rim * 0.8);
    float light = 0.10 + 0.90 * clamp(dot(skyLight.rgb + sunColor.rgb * 0.5, vec3(0.33)), 0.0, 1.0);
    color = vec4(tint * light, max(paper, min(thick, 0.5) * 0.7) * _Color.a);
}
