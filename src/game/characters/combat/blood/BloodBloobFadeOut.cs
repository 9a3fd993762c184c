/*
 * Raises the alpha of the mask colour from 0 to 1 on the decal's own material, then destroys
 * itself.
 */
namespace Zelk;

/// <summary>Lets a fresh pool of blood appear within two seconds.</summary>
public sealed class BloodBloobFadeOut : Component
{
    const float Speed = 0.5f;

    [NonSerialized]
    Decal? _projector;

    [NonSerialized]
    Color _value;

    protected override void OnCreate()
    {
        _projector = SceneObject.GetInChildren<Decal>();
        var own = _projector == null ? null : _projector.OwnMaterial();
        if (own == null)
            return;
        _value = own.Values.Color("_MaskColor") with { A = 0 };
        Apply();
    }

    protected override void OnStep()
    {
        // A frame of 0.1 seconds adds 0.05. Without a decal the alpha still counts up, so the
        // component ends all the same.
        _value = _value with { A = Maths.Clamp01(_value.A + (Time.Delta * Speed)) };
        Apply();
        if (_value.A >= 1)
            Destroy();
    }

    void Apply()
    {
        var own = _projector == null ? null : _projector.Material;
        if (own != null)
            own.Values.Set("_MaskColor", _value);
    }
}
