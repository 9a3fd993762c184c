#include "frame.glsl"

in vec2 vUv;
uniform sampler2D _MainTex;
out vec4 color;

float grain(vec2 at)
{
    return fract(sin(dot(at, vec2(12.9898, 78.233))) * 43758.5453);
}

void main()
{
    vec3 source = texture(_MainTex, vUv).rgb;
    float bright = pow(dot(source, vec3(0.35, 0.5, 0.15)), 0.55) * 1.15;
    bright += (grain(floor(vUv * screen.xy * 0.5) + floor(eye.w * 24.0)) - 0.5) * 0.09;
    bright *= 0.94 + 0.06 * sin(vUv.y * screen.y * 1.5708);
    vec2 off = (vUv - 0.5) * vec2(screen.x / screen.y, 1.0);
    bright *= smoothstep(0.95, 0.45, length(off));
    color = vec4(vec3(0.32, 1.0, 0.42) * bright + vec3(0.6) * max(bright - 0.8, 0.0), 1.0);
}
