#include "frame.glsl"

layout(location = 0) in vec3 aPosition;
#ifdef SKINNED
layout(location = 4) in vec4 aJoints;
layout(location = 5) in vec4 aWeights;
layout(std140) uniform Bones { vec4 bones[768]; };
#else
layout(location = 6) in vec4 aWorldX;
layout(location = 7) in vec4 aWorldY;
layout(location = 8) in vec4 aWorldZ;
#endif
#ifdef CUT_OUT
layout(location = 3) in vec2 aUv;
out vec2 vUv;
#endif

void main()
{
#ifdef CUT_OUT
    vUv = aUv;
#endif
#ifdef SKINNED
    // Two bones are enough for a shadow.
    ivec2 at = ivec2(aJoints.xy) * 3;
    vec2 part = aWeights.xy / (aWeights.x + aWeights.y);
    vec4 x = bones[at.x] * part.x + bones[at.y] * part.y;
    vec4 y = bones[at.x + 1] * part.x + bones[at.y + 1] * part.y;
    vec4 z = bones[at.x + 2] * part.x + bones[at.y + 2] * part.y;
#else
    vec4 x = aWorldX, y = aWorldY, z = aWorldZ;
#endif
    vec4 position = vec4(aPosition, 1.0);
    vec3 at3 = (worldToShadow * vec4(dot(x, position), dot(y, position), dot(z, position), 1.0)).xyz * 2.0 - 1.0;
    // Things between the sun and the mapped ground still cast: they are pressed onto its near side.
    gl_Position = vec4(at3.xy, max(at3.z, -1.0), 1.0);
}
