uniform sampler2DShadow uShadowMap;
uniform usampler2D uLampTiles;
uniform sampler2D uNoise;

float sunShadow(vec3 at)
{
    if (any(greaterThan(abs(at - 0.5), vec3(0.499))))
        return 1.0;
#if SHADOW_TAPS <= 1
    return texture(uShadowMap, at);
#else
    float blur = sunWay.w;
    float light = texture(uShadowMap, at + vec3(-0.4, -0.9, 0.0) * blur * vec3(SHADOW_TEXEL, SHADOW_TEXEL, 0.0));
    light += texture(uShadowMap, at + vec3(0.9, -0.4, 0.0) * blur * vec3(SHADOW_TEXEL, SHADOW_TEXEL, 0.0));
    light += texture(uShadowMap, at + vec3(0.4, 0.9, 0.0) * blur * vec3(SHADOW_TEXEL, SHADOW_TEXEL, 0.0));
    light += texture(uShadowMap, at + vec3(-0.9, 0.4, 0.0) * blur * vec3(SHADOW_TEXEL, SHADOW_TEXEL, 0.0));
#if SHADOW_TAPS <= 4
    return light * 0.25;
#else
    float wide = blur * 1.9;
    light += texture(uShadowMap, at + vec3(0.98, 0.2, 0.0) * wide * vec3(SHADOW_TEXEL, SHADOW_TEXEL, 0.0));
    light += texture(uShadowMap, at + vec3(0.55, 0.83, 0.0) * wide * vec3(SHADOW_TEXEL, SHADOW_TEXEL, 0.0));
    light += texture(uShadowMap, at + vec3(-0.2, 0.98, 0.0) * wide * vec3(SHADOW_TEXEL, SHADOW_TEXEL, 0.0));
    light += texture(uShadowMap, at + vec3(-0.83, 0.55, 0.0) * wide * vec3(SHADOW_TEXEL, SHADOW_TEXEL, 0.0));
    light += texture(uShadowMap, at + vec3(-0.98, -0.2, 0.0) * wide * vec3(SHADOW_TEXEL, SHADOW_TEXEL, 0.0));
    light += texture(uShadowMap, at + vec3(-0.55, -0.83, 0.0) * wide * vec3(SHADOW_TEXEL, SHADOW_TEXEL, 0.0));
    light += texture(uShadowMap, at + vec3(0.2, -0.98, 0.0) * wide * vec3(SHADOW_TEXEL, SHADOW_TEXEL, 0.0));
    light += texture(uShadowMap, at + vec3(0.83, -0.55, 0.0) * wide * vec3(SHADOW_TEXEL, SHADOW_TEXEL, 0.0));
    return light / 12.0;
#endif
#endif
}

float cloudShadow(vec3 place)
{
    if (clouds.x <= 0.0)
        return 1.0;
    return 1.0 - clouds.x * smoothstep(0.42, 0.72, texture(uNoise, place.xz * clouds.y + clouds.zw).r);
}

vec3 lampLight(int i, vec3 place, vec3 normal, float wrap)
{
    vec3 way = lampPlace[i].xyz - place;
    float far = dot(way, way);
    vec3 to = way * inversesqrt(far + 1e-5);
    float part = far * lampPlace[i].w * lampPlace[i].w;
    float edge = max(1.0 - part * part, 0.0);
    float light = edge * edge / (1.0 + 25.0 * part);
    if (lampWay[i].w > -1.5)
        light *= smoothstep(lampWay[i].w, lampColor[i].w, -dot(to, lampWay[i].xyz));
    return lampColor[i].rgb * (light * max((dot(normal, to) + wrap) / (1.0 + wrap), 0.0));
}

// The lamps that reach this tile of the screen, four a number, counted from 1.
vec3 lamps(vec3 place, vec3 normal, float wrap)
{
    vec3 light = vec3(0.0);
    uvec4 list = texelFetch(uLampTiles, ivec2(gl_FragCoord.xy) / LAMP_TILE, 0);
    for (int i = 0; i < 16; i++)
    {
        uint lamp = (list[i >> 2] >> uint((i & 3) * 8)) & 255u;
        if (lamp == 0u)
            break;
        light += lampLight(int(lamp) - 1, place, normal, wrap);
    }
    return light;
}

vec3 ambient(float up)
{
    return up > 0.0 ? mix(sideLight.rgb, skyLight.rgb, up) : mix(sideLight.rgb, groundLight.rgb, -up);
}

float fogAt(vec3 place)
{
    float way = max(distance(place, eye.xyz) - fogShape.x, 0.0);
    float thin = exp(-max(place.y - fogShape.y, 0.0) * fogShape.z);
    return min(1.0 - exp(-way * thin * fogColor.w), fogShape.w);
}
