using System.Numerics;
using static Zelk.CharacterStats;

namespace Zelk;

/// <summary>The perks that set a new character apart, a card for each.</summary>
public sealed class DestinctionView : Component
{
    Template? _template;
    Perk[]? _perks;
    CharacterComponetStorage _storage = null!;
    StatInfoHUD? _info;

    [NonSerialized]
    CreationPerkView[] _perkViews = [];

    /// <summary>Those that are there can be read, but not taken. For screens of add-ons that only show somebody.</summary>
    public void DisablePerks()
    {
        foreach (var card in _perkViews)
            card.Enabled = false;
    }

    protected override void OnStart()
    {
        if (_template != null && _perks is not null)
            foreach (var perk in _perks)
            {
                var card = _template.Instantiate(SceneObject);
                card.Get<CreationPerkView>()!.SetPerk(_storage, perk, _info);
                card.LocalScale = Vector3.One;
                card.SetActive(true);
            }
        _perkViews = [.. SceneObject.GetAllInChildren<CreationPerkView>()];
    }
}
