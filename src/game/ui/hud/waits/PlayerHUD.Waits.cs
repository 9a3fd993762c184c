namespace Zelk;

/// <summary>The one place for whatever takes over the interface.</summary>
public sealed partial class PlayerHUD
{
    [NonSerialized]
    WaitState? _waitState;

    /// <summary>Whoever ends may bring the next one up itself.</summary>
    [NonSerialized]
    WaitState? _ending;

    public bool HasWaitState => _waitState is not null;

    public WaitState? CurrentWaitState => _waitState;

    public bool HasWaitLoading => _waitState is LoadingWaitState;

    public LoadingWaitState? GetLoadingWaitState => _waitState as LoadingWaitState;

    /// <summary>Ends what is there, and begins the new one if there is any.</summary>
    public void SetWaitState(WaitState? waitState)
    {
        var before = _waitState;
        if (before is not null && before != _ending)
        {
            _ending = before;
            before.End();
            _ending = null;
            if (_waitState != before)
            {
                if (waitState is not null)
                    SetWaitState(waitState);
                return;
            }
        }
        _waitState = waitState;
        waitState?.Init(this);
        waitState?.Begin();
        TutorialOverlay.SetupButton();
    }

    /// <summary>Ends a state unless another has taken its place already.</summary>
    public void EndWaitState(WaitState state)
    {
        if (ReferenceEquals(_waitState, state))
            SetWaitState(null);
    }

    /// <summary>Covers the screen while a level changes. The first request holds until its picture has faded.</summary>
    /// <param name="msgOnEnd">Tell that a saved game was loaded.</param>
    /// <param name="autoSave">Save once the level is seen.</param>
    /// <param name="shouldUpdate">Begin to fade at once; otherwise when <see cref="LoadingWaitState.SetShouldUpdate"/> says so.</param>
    public void ShowLoadingSplash(bool msgOnEnd, bool autoSave, bool shouldUpdate, bool fastForward)
    {
        if (!HasWaitLoading)
            SetWaitState(new LoadingWaitState(msgOnEnd, autoSave, shouldUpdate, fastForward));
    }

    /// <summary>A black moment in which time passes.</summary>
    public void ShowFlashSplash(float waitTime)
    {
        if (!HasWaitState)
            SetWaitState(new FlashSplashState(waitTime));
    }
}
