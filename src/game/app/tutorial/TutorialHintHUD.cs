namespace Zelk;

/// <summary>A window with a hint, which a script puts up; it closes itself by switching itself off.</summary>
public sealed class TutorialHintHUD : Component
{
    bool _enableGlobalBlur = true;

    [NonSerialized]
    PlayerHUD? hud;

    protected override void OnEnable()
    {
        hud = Game.World.HUD;
        hud.SetWaitState(new ShowHintState(SceneObject));
        if (_enableGlobalBlur)
            hud.SetBlur(true, null, true);
    }

    protected override void OnDisable()
    {
        // The whole scene may be going.
        if (_enableGlobalBlur && hud != null)
            hud.SetBlur(false, null, true);
    }

    /// <summary>Holds the player back until the window has gone.</summary>
    public sealed class ShowHintState(SceneObject popup) : PlayerHUD.WaitState
    {
        readonly SceneObject _popup = popup;
        bool requestClose;

        public override void Update()
        {
            if ((InputManager.GetKeyDown(InputManager.Action.Close) || InputManager.GetKeyDown(InputManager.Action.Confirm)) && _popup.Exists(out var shown))
                shown.SetActive(false);
            if (requestClose)
            {
                _popup.Destroy();
                _owner.SetWaitState(null);
            }
            requestClose = _popup == null || !_popup.Active;
        }
    }
}
