#include "frame.glsl"

in vec2 vDisc;
in vec4 vTint;
in float vSeed;
in vec3 vPlace;
uniform sampler2D uNoise;
out vec4 color;

void main()
{
    float far = dot(vDisc, vDisc);
#ifdef CLOUDY
    // No two puffs have the same outline.
    float rough = texture(uNoise, vDisc * 0.16 + vSeed * 0.37 + eye.w * 0.01).r;
    far *= 0.72 + 0.9 * rough;
#endif
    if (far >= 1.0)
        discard;
    float thick = 1.0 - far;
#ifdef CLOUDY
    vec3 light = skyLight.rgb + sideLight.rgb * 0.4 + sunColor.rgb * 0.32;
    // Smoke scatters light from all sides, which takes most of the colour out of it.
    light = mix(light, vec3(dot(light, vec3(0.3, 0.5, 0.2))), 0.65);
    float way = max(distance(vPlace, eye.xyz) - fogShape.x, 0.0);
    float fog = min(1.0 - exp(-way * fogColor.w), fogShape.w);
    color = vec4(mix(vTint.rgb * light, fogColor.rgb, fog), vTint.a * thick * sqrt(thick));
#else
    color = vec4(vTint.rgb, vTint.a * thick * thick);
#endif
}
