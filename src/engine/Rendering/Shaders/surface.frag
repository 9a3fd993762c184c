#include "frame.glsl"
#ifndef LATE
#include "light.glsl"

in vec4 vPlace;
#endif
centroid in vec3 vNormal;
centroid in vec4 vColor;
#if defined(TEXTURED) || defined(PAINTED)
in vec2 vUv;
#endif
#ifdef TEXTURED
uniform sampler2D _MainTex;
#endif
#ifdef PAINTED
uniform sampler2D uColors;
#ifdef TEXTURED
in vec2 vCover;
#endif
#endif
uniform vec4 _Color;
uniform vec4 _EmissionColor;
#ifdef CUT_OUT
uniform float _Cutoff;
#endif

#ifdef SKIN
const float skin = 1.0;
#else
const float skin = 0.0;
#endif
#ifdef SHINE
const float shine = 1.0;
#else
const float shine = 0.0;
#endif

#ifdef LATE
layout(location = 0) out vec4 color;
layout(location = 1) out vec4 shape;    // normal; w: 0 skin, 0.5 what shines, 1 anything else
#else
out vec4 color;
#endif

void main()
{
#if defined(TEXTURED) && defined(PAINTED)
    vec4 picture = texture(_MainTex, vCover);
#elif defined(TEXTURED)
    vec4 picture = texture(_MainTex, vUv);
#else
    const vec4 picture = vec4(1.0);
#endif
#ifdef CUT_OUT
    if (picture.a * _Color.a < _Cutoff)
        discard;
#endif
#ifdef LATE
    vec3 normal = vNormal;
#else
    vec3 normal = normalize(vNormal);
#endif
#ifdef TWO_SIDED
    normal = gl_FrontFacing ? normal : -normal;
#endif
#ifdef SWAY
    // Leaves and blades are lit like the ground they stand on.
    normal = normalize(normal * 0.35 + vec3(0.0, 1.0, 0.0));
#endif
#ifdef PAINTED
    vec3 painted = texture(uColors, vUv).rgb;
#else
    const vec3 painted = vec3(1.0);
#endif
#ifdef LATE
    color = vec4(vColor.rgb * painted * sqrt(picture.rgb), vColor.a);
    shape = vec4(normal * 0.5 + 0.5, 1.0 - skin - shine * 0.5);
#else
#ifdef PAINTED
    vec3 base = painted * painted * _Color.rgb * picture.rgb;
#else
    vec3 base = vColor.rgb * _Color.rgb * picture.rgb;
#endif
    vec3 lit = shade(base, vColor.a, vPlace.xyz, normal, skin, shine) + _EmissionColor.rgb;
    lit = mix(lit, fogColor.rgb, vPlace.w * (0.25 + 0.75 * vColor.a));
#ifdef BLENDED
    color = vec4(lit, _Color.a * picture.a);
#else
    color = vec4(lit, 1.0);
#endif
#endif
}
