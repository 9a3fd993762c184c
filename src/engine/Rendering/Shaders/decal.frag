// Lies on whatever is inside its box, seen from above.
#include "frame.glsl"
#include "light.glsl"

uniform sampler2D uDepth;
uniform sampler2D _MainTex;
uniform mat4 _WorldToDecal;
uniform vec4 _Color;
uniform vec4 _MaskColor;
out vec4 color;

void main()
{
    vec2 uv = gl_FragCoord.xy * screen.zw;
    vec4 seen = clipToWorld * vec4(vec3(uv, texture(uDepth, uv).r) * 2.0 - 1.0, 1.0);
    vec3 place = seen.xyz / seen.w;
    vec3 inside = (_WorldToDecal * vec4(place, 1.0)).xyz;
    if (any(greaterThan(abs(inside), vec3(0.5))))
        discard;
    vec4 base = texture(_MainTex, inside.xz + 0.5) * _Color * _MaskColor;
    base.a *= smoothstep(0.5, 0.35, abs(inside.y));
    vec3 up = vec3(0.0, 1.0, 0.0);
    vec3 light = ambient(1.0) + sunColor.rgb * max(sunWay.y, 0.0) * sunShadow(place, up) + lamps(place, up, 0.2);
    color = vec4(mix(base.rgb * light, fogColor.rgb, fogAt(place)), base.a);
}
