// A wave of light that runs over the ground around a point.
#include "frame.glsl"

uniform sampler2D uDepth;
uniform vec4 _Center;
uniform float _Radius;
uniform float _FadeOut;
uniform vec4 _Color;
out vec4 color;

void main()
{
    vec2 uv = gl_FragCoord.xy * screen.zw;
    vec4 seen = clipToWorld * vec4(vec3(uv, texture(uDepth, uv).r) * 2.0 - 1.0, 1.0);
    vec3 place = seen.xyz / seen.w;
    float behind = _Radius - distance(place, _Center.xyz);
    if (behind < 0.0)
        discard;
    float front = exp(-behind * 4.0);
    float rings = 0.5 + 0.5 * sin(behind * 9.0);
    float light = front + rings * exp(-behind * 0.9) * 0.35;
    color = vec4(vec3(0.55, 0.9, 0.5) * _Color.rgb * 1.6, light * _FadeOut * 0.7);
}
