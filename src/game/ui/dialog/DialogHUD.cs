using Zelk.UI.Utils;

namespace Zelk;

/// <summary>The window in which the player talks with somebody. Scripts say what is said and what can be answered.</summary>
public sealed partial class DialogHUD : Component
{
    /// <summary>A talk runs, also while the trade screen hides the window.</summary>
    [NonSerialized]
    public bool mInDialog;

    SceneObject? mBarterButton;

    [NonSerialized]
    bool _teammate;

    [NonSerialized]
    bool _isInBarter;

    [NonSerialized]
    bool _justInited;

    [NonSerialized]
    bool _hasCanvas;

    [NonSerialized]
    string _phrase = "";

    /// <summary>What stands between the two, shown before the first words.</summary>
    [NonSerialized]
    string _grudge = "";

    public bool InDialog => mInDialog;

    /// <summary>The camera shows both who talk, and goes back to the player after that.</summary>
    [field: NonSerialized]
    public bool HasMovedCamera { get; set; }

    public void Begin()
    {
        mInDialog = true;
        Game.World.HUD.GameInput.MarkSelected();
        Show();
    }

    public void Show()
    {
        PlaySound(x => x.dialogOpen);
        Clean();
        SceneObject.SetActive(true);
        BeginHistory();
    }

    /// <param name="health">The part of the hit points that is left; only companions show it.</param>
    public void Init(Sprite? ava, bool canBarter, bool teammate, float health)
    {
        (_justInited, _teammate, _grudge) = (true, teammate, "");
        ClearFades();
        UpdateAva(ava, false);
        ShowBarterButton(canBarter);
        UpdateHealthBar(health);
        ShowHealthBar(false);
    }

    /// <summary>The partner hasn't forgotten something, and lets it be seen before the first words.</summary>
    public void Remember(string grudge) => _grudge = grudge + " ";

    /// <summary>The partner says something, and what could be answered before is gone.</summary>
    /// <param name="rawPhrase">The key of the text, by which talks are counted.</param>
    public void Phrase(string phrase, string rawPhrase)
    {
        if (_justInited)
            Report("dialog_started", "dialog_id", rawPhrase);
        _justInited = false;
        if (_grudge.Length > 0)
            (phrase, _grudge) = (StageDirections.StyleWithin(_grudge + phrase), "");
        Clean();
        AddPhraseToHistory(phrase);
        _phrase = phrase;
    }

    public void ShowBarterButton(bool shown)
    {
        if (mBarterButton != null)
        {
            mBarterButton.SetActive(shown);
            // Companions share, and don't sell.
            if (mBarterButton.GetInChildren<LocalizedText>().Exists(out var label))
                label.Text = _teammate ? "dialogmenu.bag" : "dialogmenu.trade";
        }
        if (shown && !_teammate)
            Game.World.TutorialController.HandleEvent(TutorialEvent.BarterAvailable);
    }

    /// <summary>Trades with the partner. A companion shares everything, so the talk gives way to the bags.</summary>
    public void OnBarterClick()
    {
        if (_isAnswering)
            return;
        var hud = Game.World.HUD;
        if (!_teammate)
        {
            _isInBarter = true;
            hud.Barter.Show(false);
            _isInBarter = hud.Barter.IsShown;
            return;
        }
        var mate = CharacterSelectorHUD.GetCurrent();
        if (Game.World.PlayerCharacter.Exists(out var player))
        {
            player.Character.PerkEffect?.SetSexappeal(0);
            player.OnDialogEnd();
        }
        mate.OnDialogEnd();
        hud.Inventory.Show(mate);
        End();
    }

    public void End()
    {
        Game.World.HUD.Barter.Prepare(new BarterHUD.BarterContext { mode = BarterHUD.Mode.Barter });
        mInDialog = false;
        // A talk that was broken off charms nobody any longer.
        if (Game.World.PlayerCharacter.Exists(out var player))
            player.Character.PerkEffect?.SetSexappeal(0);
        Hide();
        Game.World.HUD.GameInput.MarkSelected();
        ReturnCamera();
        Game.World.CircleSavesController.Save();
    }

    void Hide()
    {
        PlaySound(x => x.dialogClose);
        Clean();
        SceneObject.SetActive(false);
        ForgetHistory();
        Game.World.TutorialController.HandleEvent(TutorialEvent.DialogFinished);
    }

    void ReturnCamera()
    {
        var (player, camera) = (Game.World.PlayerCharacter, Game.World.cameraControl);
        if (HasMovedCamera && player != null && camera != null && camera.FollowsPlayer)
            camera.SetSnap(player);
        HasMovedCamera = false;
    }

    protected override void OnEnable()
    {
        // Back from trading, everything is as it was.
        if (_isInBarter)
        {
            _isInBarter = false;
            return;
        }
        if (!mInDialog)
            return;
        var hud = Game.World.HUD;
        hud.DeactivatePDA();
        hud.DeactivateQuests();
        hud.DeactivateInventory();
        hud.GetCanvasesStackedSwitcher.Push(CanvasesSwitcher.CanvasKind.UI);
        _hasCanvas = true;
    }

    protected override void OnDisable()
    {
        if (_isInBarter || !_hasCanvas)
            return;
        _hasCanvas = false;
        var canvases = Game.World.HUD.GetCanvasesStackedSwitcher;
        canvases.Pop(CanvasesSwitcher.CanvasKind.UI);
        if (canvases.Top() == CanvasesSwitcher.CanvasKind.None)
            canvases.Push(CanvasesSwitcher.CanvasKind.Game);
    }

    protected override void OnStep() => PlaceHistory();

    static void PlaySound(Func<PlayerHUD.Sounds, AudioClip?> choose) => Game.World.HUD.PlayUISound(choose(Game.World.HUD.m_Sounds));

    static void Report(string name, string key, string value) =>
        Game.World.SendAnalyticEvent(name, new Dictionary<string, object> { [key] = value }, true, true, true);
}
