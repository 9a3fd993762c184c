namespace Zelk;

/// <summary>Soft shadows in corners. For settings of add-ons.</summary>
public sealed class SettingSSAO() : SettingCameraEffect("PostImageEffects_SSAO")
{
    protected override void Enable(CameraControl camera, bool on) => camera.EnableSSAO(on);
}
