// Haze over what lies outside the playable part of a level.
#include "frame.glsl"

uniform sampler2D uDepth;
uniform sampler2D uNoise;
uniform vec4 _MapOutRect;
uniform vec4 _Color;
out vec4 color;

void main()
{
    vec2 uv = gl_FragCoord.xy * screen.zw;
    float depth = texture(uDepth, uv).r;
    // The sky has a haze of its own, and no place on the map.
    if (depth >= 1.0)
        discard;
    vec4 seen = clipToWorld * vec4(vec3(uv, depth) * 2.0 - 1.0, 1.0);
    // The rectangle counts cells, which are two units wide.
    vec2 cell = seen.xz / seen.w * 0.5;
    vec2 out2 = max(max(_MapOutRect.xy - cell, cell - _MapOutRect.xy - _MapOutRect.zw), 0.0);
    float far = length(out2);
    // Dust drifts in it: plain haze would only look like ground that somebody forgot.
    float dust = texture(uNoise, cell * 0.021 + vec2(eye.w * 0.0021, eye.w * 0.0013)).r * 0.65 + texture(uNoise, cell * 0.067 - vec2(eye.w * 0.0034, 0.0)).g * 0.35;
    far += (dust - 0.5) * 9.0 * smoothstep(0.0, 4.0, far);
    color = vec4(fogColor.rgb * _Color.rgb * (0.8 + 0.4 * dust), smoothstep(0.0, 8.0, far) * 0.9);
}
