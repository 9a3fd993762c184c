#include "frame.glsl"
#include "light.glsl"

in vec4 vPlace;
centroid in vec3 vNormal;
centroid in vec4 vColor;
uniform vec4 _Color;
uniform sampler2D uDepth;
out vec4 color;

// How the surface leans, out of three trains of waves and two drifting clouds of ripples.
vec2 lean(vec2 at, float time)
{
    vec2 slope = vec2(0.9, 0.4) * cos(dot(at, vec2(0.9, 0.4)) * 1.7 + time * 1.1);
    slope += vec2(-0.5, 0.8) * cos(dot(at, vec2(-0.5, 0.8)) * 2.9 + time * 1.6) * 0.7;
    slope += vec2(0.3, -0.9) * cos(dot(at, vec2(0.3, -0.9)) * 5.3 - time * 2.3) * 0.5;
    vec2 fine = texture(uNoise, at * 0.19 + vec2(time * 0.021, time * 0.013)).rg + texture(uNoise, at * 0.31 - vec2(time * 0.017, time * 0.026)).gb;
    return slope * 0.05 + (fine - 1.0) * 0.4;
}

// Light that waves gather into thin, wandering lines.
float veins(vec2 at, float time)
{
    float a = texture(uNoise, at * 0.16 + vec2(time * 0.014, -time * 0.01)).r;
    float b = texture(uNoise, at * 0.21 - vec2(time * 0.012, time * 0.016)).b;
    return smoothstep(0.07, 0.0, abs(a - b));
}

void main()
{
    vec3 place = vPlace.xyz;
    vec2 slope = lean(place.xz, eye.w);
    vec3 normal = normalize(vec3(-slope.x, 1.0, -slope.y));
    vec2 uv = gl_FragCoord.xy * screen.zw;
    vec4 ground = clipToWorld * vec4(vec3(uv, texture(uDepth, uv).r) * 2.0 - 1.0, 1.0);
    float deep = max(place.y - ground.y / ground.w, 0.0);

    vec3 toEye = normalize(eye.xyz - place);
    float grazing = 1.0 - max(dot(normal, toEye), 0.0);
    float mirror = 0.05 + 0.8 * grazing * grazing * grazing;
    float shadow = sunShadow(place, vec3(0.0, 1.0, 0.0)) * cloudShadow(place);
    vec3 light = ambient(1.0) + sunColor.rgb * max(dot(normal, sunWay.xyz), 0.0) * shadow * 0.8 + lamps(place, normal, 0.3);
    vec3 body = vColor.rgb * _Color.rgb * light * mix(1.25, 0.55, smoothstep(0.1, 1.4, deep));
    body *= 1.0 + (slope.x * 0.8 + slope.y) * 0.9 + veins(place.xz, eye.w) * (0.25 + 0.35 * shadow);
    vec3 sky = mix(sideLight.rgb, skyLight.rgb, clamp(reflect(-toEye, normal).y, 0.0, 1.0)) * 1.4;
    float glint = pow(max(dot(reflect(-sunWay.xyz, normal), toEye), 0.0), 90.0);
    vec3 lit = mix(body, sky, mirror) + sunColor.rgb * glint * shadow * 0.9;

    // Along the shore a bright, restless line.
    float foam = smoothstep(0.16, 0.02, deep + (slope.x + slope.y) * 0.25) * 0.55;
    lit = mix(lit, mix(body * 1.9, light * 0.7, 0.35), foam);
    float thick = max(1.0 - exp(-deep * 3.2), foam);
    color = vec4(mix(lit, fogColor.rgb, vPlace.w), clamp(thick * (_Color.a + 0.2 * mirror) + mirror * 0.3, 0.0, 1.0) * vColor.a);
}
