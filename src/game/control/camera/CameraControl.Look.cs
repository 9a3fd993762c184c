namespace Zelk;

public sealed partial class CameraControl
{
    const float IsometricFar = 200;
    const float IsometricSize = 20;

    Material? _haluccinatingMaterial;
    Material? _nightVisionMaterial;

    [NonSerialized]
    PostProcess? _postProcess;

    bool hearsVisions;

    /// <summary>Without perspective, or with it.</summary>
    public void UpdateViewMode(bool value)
    {
        if (_camera != null)
        {
            _camera.Orthographic = value;
            if (value)
                (_camera.Far, _camera.OrthographicSize) = (IsometricFar, IsometricSize);
        }
        Graphics.SetKeyword("ISOMETRIC_MODE", value);
    }

    // The picture has no settings of this kind; menus and scripts may ask all the same.
    public void EnableSSAO(bool value)
    {
    }

    public void EnablePostImageEffects(bool value)
    {
    }

    public void BeginPostprocess(string name)
    {
    }

    public void EndPostprocess(string name)
    {
    }

    /// <summary>Who hallucinates sees nothing else; night vision needs the cap that has it, switched on.</summary>
    void UpdatePostEffects(Character character)
    {
        if (_postProcess == null)
            return;
        if (character.Hallucinating is { Level: not ConditionLevel.Normal })
        {
            if (_postProcess.Enabled)
                return;
            (_postProcess.material, _postProcess.Enabled, hearsVisions) = (_haluccinatingMaterial, true, true);
            Game.World.HUD.PlayMusicMushrooms();
            return;
        }
        if (hearsVisions)
            Game.World.HUD.StopMusicMushrooms();
        hearsVisions = false;
        var seesAtNight = character.Cap is { Enabled: true, Prototype: var worn } && worn != null && worn.HasPerk(UniformPerk.NightVision);
        _postProcess.material = _nightVisionMaterial;
        _postProcess.Enabled = seesAtNight && character.IsPnvOn;
    }
}
