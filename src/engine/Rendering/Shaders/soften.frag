// One step of the glow: a wide, smooth blur out of four or eight soft reads.
in vec2 vUv;
uniform sampler2D uPicture;
uniform vec4 uTexel;    // texel of the source; z: 1 when going back up, w: strength
out vec4 color;

void main()
{
    vec2 t = uTexel.xy;
    vec3 c;
    if (uTexel.z < 0.5)
    {
        c = texture(uPicture, vUv).rgb * 4.0;
        c += texture(uPicture, vUv + t).rgb + texture(uPicture, vUv - t).rgb;
        c += texture(uPicture, vUv + vec2(t.x, -t.y)).rgb + texture(uPicture, vUv + vec2(-t.x, t.y)).rgb;
        c /= 8.0;
    }
    else
    {
        c = texture(uPicture, vUv + vec2(-t.x * 2.0, 0.0)).rgb + texture(uPicture, vUv + vec2(t.x * 2.0, 0.0)).rgb;
        c += texture(uPicture, vUv + vec2(0.0, -t.y * 2.0)).rgb + texture(uPicture, vUv + vec2(0.0, t.y * 2.0)).rgb;
        c += (texture(uPicture, vUv + t).rgb + texture(uPicture, vUv - t).rgb) * 2.0;
        c += (texture(uPicture, vUv + vec2(t.x, -t.y)).rgb + texture(uPicture, vUv + vec2(-t.x, t.y)).rgb) * 2.0;
        c /= 12.0;
    }
    color = vec4(c * uTexel.w, 1.0);
}
