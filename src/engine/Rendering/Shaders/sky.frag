#include "frame.glsl"

in vec2 vUv;
out vec4 color;

void main()
{
    vec4 far = clipToWorld * vec4(vUv * 2.0 - 1.0, 1.0, 1.0);
    vec3 way = normalize(far.xyz / far.w - eye.xyz);
    float up = clamp(way.y, 0.0, 1.0);
    vec3 above = skyLight.rgb * 0.9;
    vec3 light = mix(fogColor.rgb, above, smoothstep(0.02, 0.45, up));
    float toSun = max(dot(way, sunWay.xyz), 0.0);
    light += sunColor.rgb * (pow(toSun, 8.0) * 0.08 + pow(toSun, 900.0) * 4.0);
    color = vec4(light, 1.0);
}
