namespace Zelk;

/// <summary>How the player's character fares: hit points, armour and, in battle, what is left of its turn.</summary>
public sealed class CentralPanelHUD : Component, ILocalizedText
{
    const float Dimmed = 0.75f;

    public Label HP = null!;
    public Label AC = null!;
    public Label? APLabel;

    SceneObject? _APView;
    Bar? _HPBar;

    /// <summary>The lights of the action points. The first one is the row that they lie on.</summary>
    [NonSerialized]
    Graphic[] _APSlots = [];

    // Nothing was shown yet.
    [NonSerialized]
    int _currentHp = -1;

    [NonSerialized]
    int _currentHitPoints = -1;

    [NonSerialized]
    int _currentDodgeClass = -1;

    [NonSerialized]
    int _currentAp = -1;

    public void UpdateState(CharacterComponent cc, bool inBattle)
    {
        var character = cc.Character;
        ShowHealth(Math.Max(character.HP, 0), character.Stats.HitPoints);
        if (cc.DodgeClass is var dodge && dodge != _currentDodgeClass)
        {
            _currentDodgeClass = dodge;
            AC.Text = $"{Localization.Localize("boardmenu.ar")}  <b>{dodge}</b>";
        }
        if (!inBattle || APLabel == null || _APSlots.Length == 0 || character.AP == _currentAp)
            return;
        _currentAp = character.AP;
        APLabel.Text = $"{Localization.Localize("boardhud.ap")}: <b>{_currentAp}</b>";
        UpdateApLed(_currentAp, Game.World.Player?.LockAP ?? 0);
    }

    void ILocalizedText.UpdateText() => (_currentDodgeClass, _currentAp) = (-1, -1);

    /// <param name="lockAp">Points that an open screen will cost: their lights are dimmed.</param>
    public void UpdateApLed(int ap, int lockAp)
    {
        for (var i = 0; i < _APSlots.Length; i++)
            _APSlots[i].Color = _APSlots[i].Color.WithAlpha(i > ap ? 0 : i < ap - lockAp ? 1 : Dimmed);
    }

    protected override void OnCreate()
    {
        if (_APView != null)
            _APSlots = [.. _APView.GetAllInChildren<Graphic>(inactiveToo: true)];
    }

    protected override void OnStep()
    {
        if (Game.World.PlayerCharacter.Exists(out var player))
            UpdateState(player, Game.World.battle.InBattle);
    }

    void ShowHealth(int hp, int most)
    {
        if (hp == _currentHp && most == _currentHitPoints)
            return;
        (_currentHp, _currentHitPoints) = (hp, most);
        HP.Text = $"<b>{hp}</b>/{most}";
        if (_HPBar != null)
            _HPBar.Value = most > 0 ? (float)hp / most : 0;
    }
}
