using System.Numerics;

namespace Zelk;

/// <summary>A step that shows a popup once, and remembers with the player's character that it did.</summary>
public abstract class TutorialStepBase : ITutorialStep
{
    const string NoMessage = "empty";

    /// <summary>Above the place that is explained, so that it lies in the middle of the picture.</summary>
    const float CameraHeight = 4.4f;

    /// <summary>The popup is asked for and has not ended yet.</summary>
    bool _activated;

    /// <summary>Gives back what was taken for the popup.</summary>
    Action? giveBack;

    /// <summary>What the step does later, unless another game comes first.</summary>
    Routine? coming;

    PlayerHUD.WaitState? held;
    Vector3 lookedAt;

    public virtual string Id => "";

    public bool IsCompleted => TutorialHelpers.CheckStepCompletition(Id);

    /// <summary>False once the player has found out alone.</summary>
    protected virtual bool IsDue => true;

    static bool IsScreenTaken => Game.World.HUD.HasWaitState || Game.World.HUD.m_Canvas.Enabled;

    protected static TutorialController Controler => Game.World.TutorialController;

    protected static TutorialOverlay Overlay => Game.World.HUD.TutorialOverlay;

    public virtual void Init()
    {
    }

    public bool HandleEvent(TutorialEvent e) => !_activated && OnEvent(e);

    /// <summary>True when this is the step's situation, and it has asked for its popup.</summary>
    protected virtual bool OnEvent(TutorialEvent e) => false;

    protected bool Show(List<ITutorialItem?> items, Action? onComplete = null, string defaultMsgKey = NoMessage)
    {
        if (_activated)
            return true;
        (_activated, giveBack) = (true, onComplete);
        Overlay.Show(new()
        {
            Items = items,
            MessageKey = defaultMsgKey,
            AutoShow = true,
            AutoClose = true,
            IsDue = () => IsDue,
            OnShow = () => Report("tutorial_hints_started"),
            OnFinished = () =>
            {
                Report("tutorial_hints_finished");
                onComplete?.Invoke();
                SetCompleted();
            },
        });
        return true;
    }

    protected void SetCompleted()
    {
        if (Game.World.PlayerCharacter.Exists(out var player))
            player.Entity?.AddKey(TutorialHelpers.FinishedKey(Id));
        _activated = false;
        Controler.RegisterLater();
    }

    /// <summary>Nobody has learnt anything, and may still have to.</summary>
    internal void Forget()
    {
        coming?.Stop();
        coming = null;
        if (_activated)
            giveBack?.Invoke();
        _activated = false;
    }

    /// <summary>Begins something that takes its time, in place of what was begun before.</summary>
    protected void Begin(IEnumerator<Wait> work)
    {
        coming?.Stop();
        coming = Game.World.StartRoutine(work);
    }

    /// <summary>While something else has the screen, or a window lies over it, the camera can't be held, and the event comes again afterwards.</summary>
    protected bool MustWait(TutorialEvent e)
    {
        if (!IsScreenTaken)
            return false;
        Begin(TellAgain(e));
        return true;
    }

    /// <summary>Holds the picture on a place until <see cref="UnlockCamera"/>.</summary>
    protected void LockCamera(Vector3 position)
    {
        held = new CinematicBeginNode.PlayerWaitState(true);
        Game.World.HUD.SetWaitState(held);
        Overlay.SetCinematic(true);
        var camera = Game.World.cameraControl;
        if (camera == null)
            return;
        lookedAt = camera.Position;
        camera.SetGesturesEnabled(false);
        camera.SetPositionImmediate(position + new Vector3(0, CameraHeight, 0));
    }

    protected void UnlockCamera()
    {
        Overlay.SetCinematic(false);
        // The level may be changing by now.
        if (held is not null)
            Game.World.HUD.EndWaitState(held);
        var camera = Game.World.cameraControl;
        if (camera == null)
            return;
        camera.SetGesturesEnabled(true);
        // Back to what the player was looking at.
        camera.SetTargetPoint(lookedAt);
    }

    protected static ITutorialItem? Item(string id) => Controler.GetItem(id);

    /// <summary>Those of a list that are there now.</summary>
    protected static List<ITutorialItem?> Items(string[] names) => [.. Controler.GetItems(names)];

    protected static ITutorialItem Text(string id) => new TutorialTextItem(id);

    /// <summary>A registered item under another text.</summary>
    protected static ITutorialItem Proxy(string id, string target) => new TutorialItemProxy(id, Controler.GetItem(target));

    IEnumerator<Wait> TellAgain(TutorialEvent e)
    {
        yield return Wait.Until(static () => !IsScreenTaken);
        coming = null;
        HandleEvent(e);
    }

    void Report(string name) => Game.World.SendAnalyticEvent(name, new() { ["tut_step_id"] = Id }, true, true, true);
}
