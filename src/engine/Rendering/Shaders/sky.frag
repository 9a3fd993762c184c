#include "frame.glsl"

in vec2 vUv;
uniform vec4 uSky;      // what the sky's material makes of the hour's colours, 1 for nothing; w: how thick the air is
uniform vec4 uGround;
out vec4 color;

const vec3 EARTH = vec3(0.20, 0.145, 0.07);

// Beyond its edge the ground seems to go on, as far as the fog lets one see.
vec3 ground(vec3 way, vec3 haze)
{
    vec3 place = eye.xyz + way * (max(eye.y, 1.0) / max(-way.y, 0.01));
    return mix(EARTH * (skyLight.rgb + sunColor.rgb * max(sunWay.y, 0.0)), haze, fogAt(place));
}

void main()
{
    vec4 far = clipToWorld * vec4(vUv * 2.0 - 1.0, 1.0, 1.0);
    vec3 way = normalize(far.xyz / far.w - eye.xyz);
    float up = clamp(way.y, 0.0, 1.0);
    vec3 above = skyLight.rgb * uSky.rgb * 0.9;
    // Thick air lies higher over the horizon and keeps the red of the light.
    vec3 haze = fogColor.rgb * mix(vec3(1.0), vec3(1.25, 0.95, 0.7), clamp(uSky.w - 1.0, 0.0, 1.0));
    haze = mix(haze, fogColor.rgb * uGround.rgb, smoothstep(0.0, -0.25, way.y));
    vec3 light = mix(haze, above, smoothstep(0.02, 0.45 * max(uSky.w, 0.1), up));
    light = mix(light, ground(way, haze), smoothstep(-0.02, -0.2, way.y));
    float toSun = max(dot(way, sunWay.xyz), 0.0);
    light += sunColor.rgb * (pow(toSun, 8.0) * 0.08 + pow(toSun, 900.0) * 4.0);
    color = vec4(light, 1.0);
}
