namespace Zelk.Render;

/// <summary>Has a camera take one blurred picture when scene data asks for it.</summary>
public sealed class OfflineBlur : Component
{
    public Camera? _blurCamera;
    public Material? _effectMaterial;
    public bool _activate;

    protected override void OnStep()
    {
        if (!_activate)
            return;
        _activate = false;
        if (_blurCamera != null)
            _blurCamera.Enabled = true;
    }
}
