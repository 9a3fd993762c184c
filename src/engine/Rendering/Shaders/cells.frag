// Cells of the ground: a faint fill, a clearer rim, narrow gaps between them. One unit of uv is a cell.
// Below 0 lies the line around all of them.
#include "frame.glsl"

in vec4 vPlace;
centroid in vec4 vColor;
in vec2 vUv;
uniform vec4 _Color;
uniform float _Fill;    // how strong the cells are within the line
#ifdef LAST
uniform sampler2D uDepth;
#endif
out vec4 color;

void main()
{
    vec2 inside = fract(vUv);
    vec2 edge = min(inside, 1.0 - inside);
    float far = min(edge.x, edge.y);
    float soft = fwidth(vUv.x) + fwidth(vUv.y);
    float there = smoothstep(0.03 - soft * 0.5, 0.03 + soft * 0.5, far);
    float rim = smoothstep(0.16, 0.03, far);
    // Bright enough to be seen at noon, and no lamp at night.
    float light = 0.35 + 0.65 * clamp(skyLight.g + sunColor.g * 0.5, 0.0, 1.0);
    float strength = vUv.x < 0.0 ? 0.95 : there * (0.13 + 0.3 * rim) * _Fill;
#ifdef LAST
    vec4 seen = worldToClip * vec4(vPlace.xyz, 1.0);
    if (texture(uDepth, seen.xy / seen.w * 0.5 + 0.5).r < gl_FragCoord.z)
        discard;
    float across = 0.5 - abs(vUv.y - 0.5);
    color = vec4(pow(vColor.rgb * _Color.rgb * light, vec3(0.4545)), strength * _Color.a * vColor.a * clamp(across / fwidth(vUv.y) + 0.5, 0.0, 1.0));
    return;
#endif
    color = vec4(vColor.rgb * _Color.rgb * light, strength * _Color.a * vColor.a);
}
