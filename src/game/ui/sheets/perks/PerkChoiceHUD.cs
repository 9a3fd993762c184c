using static Zelk.CharacterStats;

namespace Zelk;

/// <summary>
/// Lets the player spend points for perks that are left over. What was chosen can be given back until the window closes;
/// what the player came with is here no more.
/// </summary>
public sealed class PerkChoiceHUD : Component
{
    SceneObject _window = null!;
    SceneObject _content = null!;
    Template _card = null!;
    CharacterComponetStorage _storage = null!;
    StatInfoHUD? _info;

    /// <summary>Shown while there is a point to spend.</summary>
    SceneObject? _opener;

    Perk[] _perks = [];

    public bool IsOpen => _window.Active;

    public void Open()
    {
        var player = Game.World.PlayerCharacter;
        if (player == null || _window.Active)
            return;
        _storage.CharacterComponent.Set(player);
        _window.SetActive(true);
        foreach (var perk in _perks)
            if (!player.HasPerk(perk) && !AntipodesPerk.Of(perk).Any(player.HasPerk))
                _card.Instantiate(_content).Get<CreationPerkView>()!.SetPerk(_storage, perk, _info);
        // A gamepad begins at the first card, which is explained from where it stands.
        if (RectNode.Of(_content).Exists(out var cards))
            cards.RebuildLayout();
    }

    public void Close()
    {
        for (var i = _content.Children.Count - 1; i >= 0; i--)
            _content.Children[i].DestroyNow();
        if (_info != null)
            _info.Hide();
        _window.SetActive(false);
    }

    protected override void OnStep()
    {
        var shown = Game.World.freePerkPoints.Value > 0 && CharacterSelectorHUD.GetCharacterIndex() == 0;
        if (_opener != null && _opener.Active != shown)
            _opener.SetActive(shown);
    }

    protected override void OnDisable() => Close();
}
