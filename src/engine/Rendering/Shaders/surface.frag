#include "frame.glsl"
#include "light.glsl"

in vec4 vPlace;
in vec3 vNormal;
in vec4 vColor;
#if defined(TEXTURED) || defined(PAINTED)
in vec2 vUv;
#endif
#ifdef TEXTURED
uniform sampler2D _MainTex;
#endif
#ifdef PAINTED
uniform sampler2D uColors;
#endif
uniform vec4 _Color;
uniform vec4 _EmissionColor;
#ifdef CUT_OUT
uniform float _Cutoff;
#endif

out vec4 color;

void main()
{
    vec4 tint = _Color;
#ifdef TEXTURED
    tint *= texture(_MainTex, vUv);
#endif
#ifdef CUT_OUT
    if (tint.a < _Cutoff)
        discard;
#endif
    vec3 place = vPlace.xyz;
#ifdef PAINTED
    vec3 painted = texture(uColors, vUv).rgb;
    vec3 base = painted * painted * tint.rgb;
#else
    vec3 base = vColor.rgb * tint.rgb;
#endif
    vec3 normal = normalize(vNormal);
#ifdef TWO_SIDED
    normal = gl_FrontFacing ? normal : -normal;
#endif
#ifdef SWAY
    // Leaves and blades are lit like the ground they stand on.
    normal = normalize(normal * 0.35 + vec3(0.0, 1.0, 0.0));
#endif
    float toSun = dot(normal, sunWay.xyz);
#ifdef SKIN
    vec3 sun = clamp((toSun + vec3(0.35, 0.18, 0.12)) / vec3(1.35, 1.18, 1.12), 0.0, 1.0);
    const float wrap = 0.3;
#else
    float sun = max(toSun, 0.0);
    const float wrap = 0.1;
#endif
    vec3 light = ambient(normal.y);
    if (toSun > -0.3)
        light += sunColor.rgb * sun * (sunShadow(place, normal) * cloudShadow(place));
    light += lamps(place, normal, wrap);
#ifdef SHINE
    vec3 toEye = normalize(eye.xyz - place);
    float rim = 1.0 - max(dot(normal, toEye), 0.0);
    light += skyLight.rgb * (rim * rim * rim * 0.35);
#endif
    vec3 lit = base * light;
    // A surface that glows by itself is not lit: the alpha of its colour tells how much.
    // Lit windows fade by day, flames never.
    float glow = 1.0 - vColor.a;
    lit = lit * vColor.a + base * (GLOW * mix(glow, glow * glow * glow * glow, sideLight.w));
    lit += _EmissionColor.rgb;
    lit = mix(lit, fogColor.rgb, vPlace.w * (0.25 + 0.75 * vColor.a));
#ifdef BLENDED
    color = vec4(lit, tint.a);
#else
    color = vec4(lit, 1.0);
#endif
}
