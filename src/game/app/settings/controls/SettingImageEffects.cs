namespace Zelk;

/// <summary>Effects of the whole picture, all at once. For settings of add-ons.</summary>
public sealed class SettingImageEffects() : SettingCameraEffect("PostImageEffects")
{
    protected override void Enable(CameraControl camera, bool on) => camera.EnablePostImageEffects(on);
}
