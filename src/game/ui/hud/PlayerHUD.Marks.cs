using System.Numerics;

namespace Zelk;

public sealed partial class PlayerHUD
{
    /// <summary>Laid over whatever is marked: a line around it, what the line leaves free, and a glow.</summary>
    public Material OutlineMaterial = new("Outline");

    public Material StencilWriteMaterial = new("Stencil");

    public Material HighlightMaterial = new("Highlight");

    /// <summary>Looks for loot all around.</summary>
    Toggle? _highlightBtn;

    ScanEffect? _scanEffect;

    [NonSerialized]
    bool _highlightLoot;

    public void SetHighlightLoot(bool isHighlighted)
    {
        _highlightLoot = isHighlighted;
        Game.World.Player?.SetHighlightLoot(isHighlighted);
    }

    internal void ToggleHighlight()
    {
        SetHighlightLoot(!_highlightLoot);
        if (_highlightBtn != null)
            _highlightBtn.SetSilently(_highlightLoot);
    }

    public void ResetHighlightButton()
    {
        // Otherwise the first press of the key in the next level would switch off what is off.
        _highlightLoot = false;
        if (_highlightBtn != null)
            _highlightBtn.SetSilently(false);
    }

    /// <summary>The scanner's wave around a place.</summary>
    public void ShowScan(float radius, float waveAlpha, Vector3 position)
    {
        if (_scanEffect == null)
            _scanEffect = new SceneObject("ScanEffect", SceneObject).Add<ScanEffect>();
        (_scanEffect.Radius, _scanEffect.WaveAlpha, _scanEffect.Position) = (radius, waveAlpha, position);
        _scanEffect.SetVisible(true);
    }

    public void HideScan()
    {
        if (_scanEffect != null)
            _scanEffect.SetVisible(false);
    }
}
