#include "frame.glsl"

layout(location = 0) in vec3 aPosition;
layout(location = 1) in vec4 aNormal;
layout(location = 2) in vec4 aColor;
layout(location = 3) in vec2 aUv;
#ifdef SKINNED
layout(location = 4) in vec4 aJoints;
layout(location = 5) in vec4 aWeights;
layout(std140) uniform Bones { vec4 bones[768]; };
#else
layout(location = 6) in vec4 aWorldX;
layout(location = 7) in vec4 aWorldY;
layout(location = 8) in vec4 aWorldZ;
#ifdef SWAY
layout(location = 9) in vec4 aTint;
#endif
#endif
#ifdef LATE
uniform vec4 _Color;
#endif

// Few outputs, since where the processor draws each one costs time in every triangle.
#ifndef LATE
out vec4 vPlace;    // w: fog
#endif
// Taken within the face: a narrow one would otherwise give its rim colours that are nowhere in it.
centroid out vec3 vNormal;
centroid out vec4 vColor;
#if defined(TEXTURED) || defined(PAINTED)
out vec2 vUv;
#endif
#ifdef TEXTURED
// Where a picture lies over a ground: its scale and beginning. 0 where the corners tell.
uniform vec4 _Cover;
#ifdef PAINTED
// The colours of a painted ground lie otherwise than a picture over it.
out vec2 vCover;
#endif
#endif
invariant gl_Position;

void main()
{
#ifdef SKINNED
    ivec4 at = ivec4(aJoints) * 3;
    vec4 x = bones[at.x] * aWeights.x + bones[at.y] * aWeights.y + bones[at.z] * aWeights.z + bones[at.w] * aWeights.w;
    vec4 y = bones[at.x + 1] * aWeights.x + bones[at.y + 1] * aWeights.y + bones[at.z + 1] * aWeights.z + bones[at.w + 1] * aWeights.w;
    vec4 z = bones[at.x + 2] * aWeights.x + bones[at.y + 2] * aWeights.y + bones[at.z + 2] * aWeights.z + bones[at.w + 2] * aWeights.w;
#else
    vec4 x = aWorldX, y = aWorldY, z = aWorldZ;
#endif
    vec4 position = vec4(aPosition, 1.0);
    vec3 place = vec3(dot(x, position), dot(y, position), dot(z, position));
    vec3 normal = vec3(dot(x.xyz, aNormal.xyz), dot(y.xyz, aNormal.xyz), dot(z.xyz, aNormal.xyz));
#ifdef SWAY
    vec3 root = vec3(x.w, y.w, z.w);
    float loose = min(aPosition.y * aPosition.y * 0.35, 0.5) * wind.w;
    float phase = wind.z + dot(root.xz, vec2(0.35, 0.22));
    place.xz += wind.xy * (sin(phase) * 0.6 + sin(phase * 2.3 + aPosition.x * 3.0) * 0.25 + 0.35) * loose;
#endif
#ifdef LATE
    // Colours go on as roots, which is how they are kept until light falls on them.
    vNormal = normalize(normal);
#ifdef PAINTED
    vColor = vec4(sqrt(_Color.rgb), aColor.a);
#else
    vColor = vec4(aColor.rgb * sqrt(_Color.rgb), aColor.a);
#endif
#ifdef SWAY
    vColor.rgb *= sqrt(aTint.rgb);
#endif
#else
    vNormal = normal;
    vColor = vec4(aColor.rgb * aColor.rgb, aColor.a);
    vPlace = vec4(place, fogAt(place));
#ifdef SWAY
    vColor.rgb *= aTint.rgb;
#endif
#endif
#ifdef PAINTED
    vUv = aUv;
#ifdef TEXTURED
    vCover = aPosition.xz * _Cover.xy + _Cover.zw;
#endif
#elif defined(TEXTURED)
    vUv = _Cover.x > 0.0 ? aPosition.xz * _Cover.xy + _Cover.zw : aUv;
#endif
    gl_Position = worldToClip * vec4(place, 1.0);
#ifdef ON_GROUND
    // As if it floated well above, so that uneven ground does not cover it.
    vec4 nearer = worldToClip * vec4(place + normalize(eye.xyz - place) * 0.3, 1.0);
    gl_Position.z = nearer.z * gl_Position.w / nearer.w;
#endif
}
