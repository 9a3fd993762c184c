// Banks of haze over whatever nobody has seen yet, as thick as a map of the ground says.
#include "frame.glsl"

uniform sampler2D uDepth;
uniform sampler2D uNoise;
uniform sampler2D _FogOfWar;
uniform mat4 _WorldToDecal;
uniform vec4 _Color;
uniform float _Wide;    // how many times as wide as the map the box is; beyond the map all is covered
out vec4 color;

void main()
{
    vec2 uv = gl_FragCoord.xy * screen.zw;
    vec4 seen = clipToWorld * vec4(vec3(uv, texture(uDepth, uv).r) * 2.0 - 1.0, 1.0);
    vec3 place = seen.xyz / seen.w;
    vec3 inside = (_WorldToDecal * vec4(place, 1.0)).xyz;
    vec2 at = place.xz * 0.011;
    float drift = eye.w * 0.004;
    float large = texture(uNoise, at + vec2(drift, drift * 0.6)).r;
    float small = texture(uNoise, at * 2.7 - vec2(drift * 1.4, drift)).g;
    float cloud = large * 0.65 + small * 0.35;
    // Billows push the rim to and fro, so that no square of the map is seen.
    vec2 map = inside.xz * _Wide + 0.5 + (vec2(large, small) - 0.5) * 0.035;
    float thick = texture(_FogOfWar, map).a;
    float light = 0.10 + 0.90 * clamp(dot(skyLight.rgb + sunColor.rgb * 0.5, vec3(0.33)), 0.0, 1.0);
    color = vec4(_Color.rgb * light * (0.6 + 0.75 * cloud), clamp(thick * (0.86 + 0.3 * cloud), 0.0, 1.0) * _Color.a);
}
