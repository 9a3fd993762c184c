using System.Numerics;

namespace Zelk;

/// <summary>A short text that rises over somebody, fades and is gone.</summary>
public sealed class FloatingText : Component
{
    const float Seconds = 1.3f;
    const float FadeSeconds = 0.5f;
    const float Shades = 8;
    const float Rise = 2.4f;
    const float Size = 0.5f;

    [NonSerialized]
    WorldText page = null!;

    [NonSerialized]
    SceneObject? follow;

    [NonSerialized]
    Vector3 place;

    [NonSerialized]
    Color color;

    [NonSerialized]
    float speed;

    [NonSerialized]
    float age;

    public string Text => page.Text;

    /// <summary>It waits unseen at first, so that several do not cover each other.</summary>
    public static FloatingText Show(string text, Vector3 offset, SceneObject follow, Color color, float wait, float speed)
    {
        var made = new SceneObject("FloatingText").Add<FloatingText>();
        (made.place, made.follow, made.color, made.speed, made.age) = (offset, follow, color, speed, -wait);
        (made.page.Text, made.page.Size, made.page.Bold, made.page.Color) = (text, Size, true, color with { A = 0 });
        made.Place();
        return made;
    }

    protected override void OnCreate() => page = SceneObject.Add<WorldText>();

    protected override void OnAfterStep()
    {
        age += Time.Delta * speed;
        if (age >= Seconds || follow == null)
        {
            SceneObject.Destroy();
            return;
        }
        Place();
    }

    void Place()
    {
        var shown = Math.Max(age, 0);
        Position = follow!.Position + place + new Vector3(0, shown * Rise, 0);
        var camera = Camera.Main;
        if (camera != null)
            SceneObject.Rotation = camera.SceneObject.Rotation;
        // In a few steps, since each new shade is a new list for the graphics card.
        var alpha = age < 0 ? 0 : MathF.Ceiling(Maths.Clamp01((Seconds - age) / FadeSeconds) * Shades) / Shades;
        page.Color = color with { A = color.A * alpha };
    }
}
