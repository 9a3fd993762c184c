namespace Zelk;

/// <summary>The name of a place, once the party has heard of it. For maps of add-ons; all places of the Verge are known by name.</summary>
public sealed class MapNameHUD : Component
{
    string _locationId = "";
    Label? _text;
    WorldText? _textMesh;

    public void Invalidate()
    {
        var name = Game.World.map.HasLocation(_locationId) ? Localization.Localize("location." + _locationId.ToLowerInvariant()) : "";
        if (_text != null)
            _text.Text = name;
        if (_textMesh != null)
            _textMesh.Text = name;
    }

    protected override void OnEnable() => Invalidate();
}
