#include "frame.glsl"
#include "light.glsl"

in vec4 vPlace;
in vec3 vNormal;
in vec4 vColor;
uniform vec4 _Color;
out vec4 color;

vec3 waves(vec2 at, float time)
{
    vec2 slope = vec2(0.0);
    slope += vec2(0.9, 0.4) * cos(dot(at, vec2(0.9, 0.4)) * 1.7 + time * 1.1);
    slope += vec2(-0.5, 0.8) * cos(dot(at, vec2(-0.5, 0.8)) * 2.9 + time * 1.6) * 0.6;
    slope += vec2(0.3, -0.9) * cos(dot(at, vec2(0.3, -0.9)) * 5.3 - time * 2.3) * 0.35;
    return normalize(vec3(-slope.x * 0.055, 1.0, -slope.y * 0.055));
}

void main()
{
    vec3 place = vPlace.xyz;
    vec3 normal = waves(place.xz + (texture(uNoise, place.xz * 0.06).rg - 0.5) * 2.0, eye.w);
    vec3 toEye = normalize(eye.xyz - place);
    float grazing = 1.0 - max(dot(normal, toEye), 0.0);
    float mirror = 0.04 + 0.75 * grazing * grazing * grazing;
    float shadow = sunShadow(place, vec3(0.0, 1.0, 0.0));
    vec3 deep = vColor.rgb * _Color.rgb * (ambient(1.0) + sunColor.rgb * max(sunWay.y, 0.0) * shadow * 0.7 + lamps(place, normal, 0.3));
    vec3 sky = mix(sideLight.rgb, skyLight.rgb, clamp(reflect(-toEye, normal).y, 0.0, 1.0)) * 1.4;
    float glint = pow(max(dot(reflect(-sunWay.xyz, normal), toEye), 0.0), 180.0);
    vec3 lit = mix(deep, sky, mirror) + sunColor.rgb * glint * shadow * 2.5;
    color = vec4(mix(lit, fogColor.rgb, vPlace.w), clamp(_Color.a * vColor.a + mirror * 0.5, 0.0, 1.0));
}
