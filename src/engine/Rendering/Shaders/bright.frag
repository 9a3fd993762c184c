// Keeps what is brighter than white, at half the size or less.
in vec2 vUv;
uniform sampler2D uPicture;
uniform vec4 uTexel;
out vec4 color;

vec3 over(vec2 at)
{
    vec3 c = texture(uPicture, at).rgb;
    return clamp(c - 1.0, 0.0, 4.0);
}

void main()
{
    vec2 t = uTexel.xy;
    color = vec4((over(vUv + vec2(-t.x, -t.y)) + over(vUv + vec2(t.x, -t.y)) + over(vUv + vec2(-t.x, t.y)) + over(vUv + t)) * 0.25, 1.0);
}
