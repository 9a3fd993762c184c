#include "frame.glsl"

in vec2 vUv;
uniform sampler2D _MainTex;
out vec4 color;

void main()
{
    float time = eye.w;
    vec2 off = vUv - 0.5;
    float far = length(off);
    vec2 at = vUv + vec2(sin(vUv.y * 9.0 + time * 1.3), cos(vUv.x * 8.0 + time * 1.1)) * 0.009 * (0.4 + far);
    vec2 split = off * (0.012 + 0.008 * sin(time * 0.9));
    vec3 c = vec3(texture(_MainTex, at + split).r, texture(_MainTex, at).g, texture(_MainTex, at - split).b);
    vec3 echo = texture(_MainTex, 0.5 + (at - 0.5) * (0.94 + 0.02 * sin(time * 1.7))).rgb;
    c = mix(c, echo, 0.3);
    // Colours slowly run round the wheel.
    float turn = time * 0.5 + far * 3.0;
    vec3 axis = vec3(0.57735);
    vec3 turned = c * cos(turn) + cross(axis, c) * sin(turn) + axis * dot(axis, c) * (1.0 - cos(turn));
    color = vec4(mix(c, turned, 0.45), 1.0);
}
