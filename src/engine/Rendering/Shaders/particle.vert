#include "frame.glsl"

layout(location = 0) in vec3 aPosition;
layout(location = 6) in vec4 aPlace;    // w: radius
layout(location = 7) in vec4 aTint;
layout(location = 8) in vec4 aStreak;   // w: seed

out vec2 vDisc;
out vec4 vTint;
out float vSeed;
out vec3 vPlace;

void main()
{
    vec3 right = normalize(vec3(worldToClip[0][0], worldToClip[1][0], worldToClip[2][0]));
    vec3 up = normalize(vec3(worldToClip[0][1], worldToClip[1][1], worldToClip[2][1]));
    float far = length(aStreak.xyz);
    if (far > 0.001)
    {
        vec3 along = aStreak.xyz / far;
        right = normalize(cross(along, eye.xyz - aPlace.xyz));
        up = along * (1.0 + far / aPlace.w);
    }
    vDisc = aPosition.xy;
    vTint = aTint;
    vSeed = aStreak.w;
    vPlace = aPlace.xyz + (right * aPosition.x + up * aPosition.y) * aPlace.w;
    gl_Position = worldToClip * vec4(vPlace, 1.0);
}
