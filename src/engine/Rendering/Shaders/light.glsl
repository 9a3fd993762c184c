uniform sampler2DShadow uShadowMap;
uniform sampler2DShadow uLampShadow;
uniform usampler2D uLampTiles;
uniform sampler2D uNoise;

#ifdef SHADOW_POINTS
uniform sampler2DShadow uShadowPoints;
#endif

#if SHADOW_TAPS > 1
float tap(vec3 at, vec2 way)
{
    return texture(uShadowMap, at + vec3(way * sunWay.w, 0.0));
}

// Four reads a round, on a disc.
const vec2 disc[12] = vec2[12](
    vec2(0.0, 0.12), vec2(0.10, 0.99), vec2(0.81, -0.58), vec2(-0.91, -0.41),
    vec2(0.87, 0.5), vec2(-0.77, 0.64), vec2(-0.1, -0.99), vec2(0.35, -0.3),
    vec2(0.4, 0.35), vec2(-0.45, 0.2), vec2(-0.4, -0.5), vec2(0.1, 0.55));
#endif

float sunShadow(vec3 place, vec3 normal)
{
    vec3 at = (worldToShadow * vec4(place + normal * SHADOW_LIFT, 1.0)).xyz;
    if (any(greaterThan(abs(at - 0.5), vec3(0.499))))
        return 1.0;
#if SHADOW_TAPS <= 1
    return texture(uShadowMap, at);
#else
    // Most places lie wholly in the sun or in the shade: the first round tells, the others are for edges.
    // A loop, because the processor skips nothing else.
    float light = 0.0;
#ifdef SHADOW_POINTS
    // Four neighbours read one texel each and tell one another; where they differ lies an edge.
    vec2 corner = vec2(ivec2(gl_FragCoord.xy) & 1) * 2.0 - 1.0;
    light = textureLod(uShadowPoints, at + vec3((corner * 0.62 + corner.yx * vec2(-0.27, 0.27)) * sunWay.w, 0.0), 0.0);
    float row = abs(dFdx(light));
    bool edge = row + abs(dFdy(light)) + abs(dFdy(row)) > 0.01;
    float soft = 0.0;
    vec2 way = vec2(0.35, 0.2);
    for (int i = 0; i < (edge ? 6 : 0); i++)
    {
        soft += tap(at, way);
        // Out along a spiral, by the golden angle.
        way = vec2(way.x * -0.885 - way.y * 0.811, way.x * 0.811 - way.y * 0.885);
    }
    return edge ? soft / 6.0 : light;
#else
    float rounds = 0.0;
    for (int i = 0; i < SHADOW_TAPS; i += 4)
    {
        light += tap(at, disc[i]) + tap(at, disc[i + 1]) + tap(at, disc[i + 2]) + tap(at, disc[i + 3]);
        rounds += 4.0;
        if (light < 0.01 || light > rounds - 0.01)
            break;
    }
    return light / rounds;
#endif
#endif
}

float cloudShadow(vec3 place)
{
#ifdef CLOUDS
    vec4 kinds = texture(uNoise, place.xz * clouds.x + clouds.yz);
    kinds = smoothstep(vec4(0.42, 0.15, 0.6, 0.35), vec4(0.72, 0.6, 0.8, 0.9), kinds);
    return 1.0 - min(dot(kinds, cloudLayers) * 0.6, 0.8);
#else
    return 1.0;
#endif
}

#ifdef LAMP_SHADOW
// The flame's own size makes edges soft. Four maps lie in one picture.
float fireShadow(vec3 place, vec3 normal, int map)
{
    float inside;
    vec3 at = lampMap(place + normal * 0.08, lampShadow[map], inside);
    // A loop, because the processor skips nothing else.
    int reads = inside < 0.02 || at.z > 1.0 ? 0 : 4;
    at = vec3((clamp(at.xy, 0.004, 0.996) + vec2(map & 1, map >> 1)) * 0.5, at.z - 0.004);
    vec2 way = vec2(0.9, 0.35) * 0.002;
    float light = 0.0;
    for (int i = 0; i < reads; i++)
    {
        light += textureLod(uLampShadow, at + vec3(way, 0.0), 0.0);
        way = vec2(-way.y, way.x);
    }
    return reads == 0 ? 1.0 : light * 0.25;
}
#endif

vec3 lampLight(int i, vec3 place, vec3 normal, float wrap)
{
    vec3 way = lampPlace[i].xyz - place;
    float far = dot(way, way);
    vec3 to = way * inversesqrt(far + 1e-5);
    float part = far * lampPlace[i].w * lampPlace[i].w;
    float edge = max(1.0 - part * part, 0.0);
    float light = edge * edge / (1.0 + 20.0 * part);
#ifdef SPOTS
    if (lampWay[i].w > -1.5)
        light *= smoothstep(lampWay[i].w, lampColor[i].w, -dot(to, lampWay[i].xyz));
#endif
    return lampColor[i].rgb * (light * max((dot(normal, to) + wrap) / (1.0 + wrap), 0.0));
}

// The lamps that reach this tile of the screen, four a number, counted from 1.
vec3 lamps(vec3 place, vec3 normal, float wrap)
{
    vec3 light = vec3(0.0);
#ifdef LAMPS
#ifdef LAMP_SHADOW
    vec4 fires = vec4(1.0);
    for (int i = 0; i < 4; i++)
    {
        if (lampShadow[i] < 0.0)
            break;
        fires[i] = fireShadow(place, normal, i);
    }
#endif
    uvec4 list = texelFetch(uLampTiles, ivec2(gl_FragCoord.xy) / int(clouds.w), 0);
    for (int i = 0; i < 16; i++)
    {
        uint lamp = (list[i >> 2] >> uint((i & 3) * 8)) & 255u;
        if (lamp == 0u)
            break;
        vec3 one = lampLight(int(lamp) - 1, place, normal, wrap);
#ifdef LAMP_SHADOW
        one *= 1.0 - dot(vec4(equal(lampShadow, vec4(float(lamp) - 1.0))), 1.0 - fires);
#endif
        light += one;
    }
    // Right beside a flame its light would burn out every colour.
    float most = max(light.r, max(light.g, light.b));
    light *= most > 1.0 ? (1.7 - 0.7 * exp((1.0 - most) / 0.7)) / most : 1.0;
#endif
    return light;
}

vec3 ambient(float up)
{
    return up > 0.0 ? mix(sideLight.rgb, skyLight.rgb, up) : mix(sideLight.rgb, groundLight.rgb, -up);
}

// The light that a surface sends on. whole: 1 for what is lit, 0 for what glows by itself.
vec3 shade(vec3 base, float whole, vec3 place, vec3 normal, float skin, float shine)
{
    float toSun = dot(normal, sunWay.xyz);
    vec3 soft = vec3(0.35, 0.18, 0.12) * skin;
    vec3 light = ambient(normal.y);
    if (toSun > -0.3)
        light += sunColor.rgb * clamp((toSun + soft) / (1.0 + soft), 0.0, 1.0) * (sunShadow(place, normal) * cloudShadow(place));
    light += lamps(place, normal, 0.1 + 0.2 * skin);
    if (shine > 0.0)
    {
        float rim = 1.0 - max(dot(normal, normalize(eye.xyz - place)), 0.0);
        light += skyLight.rgb * (rim * rim * rim * 0.35);
    }
    // Lit windows fade by day, flames never.
    float glow = 1.0 - whole;
    return base * (light * whole + GLOW * mix(glow, glow * glow * glow * glow, sideLight.w));
}
