// Lights each pixel once, after all solid things have written down what they are like.
#define SHADOW_POINTS
#include "frame.glsl"
#include "light.glsl"

in vec2 vUv;
uniform sampler2D uPicture;
uniform sampler2D uShape;
uniform sampler2D uDepth;
out vec4 color;

void main()
{
    ivec2 at = ivec2(gl_FragCoord.xy);
    float depth = texelFetch(uDepth, at, 0).r;
    if (depth == 1.0)
        discard;
    vec4 base = texelFetch(uPicture, at, 0);
    vec4 shape = texelFetch(uShape, at, 0);
    vec4 far = clipToWorld * vec4(vec3(vUv, depth) * 2.0 - 1.0, 1.0);
    vec3 place = far.xyz / far.w;
    vec3 lit = shade(base.rgb * base.rgb, base.a, place, normalize(shape.xyz * 2.0 - 1.0), float(shape.w < 0.25), float(abs(shape.w - 0.5) < 0.25));
    color = vec4(mix(lit, fogColor.rgb, fogAt(place) * (0.25 + 0.75 * base.a)), 1.0);
}
