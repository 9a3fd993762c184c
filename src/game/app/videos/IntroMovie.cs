using Zelk.Android;

namespace Zelk;

/// <summary>What is seen first, before the game's own scene.</summary>
public sealed class IntroMovie : LocalizedMovie
{
    const string GameScene = "MainMenu";

    string nextLevel = "";

    RuntimePermissionChecker? _runtimePermissionChecker;
    ObbCheckerPopup? _obbCheckerPopup;

    /// <summary>The video is over.</summary>
    [NonSerialized]
    bool _shouldSwitchLevel;

    public override void StopVideo()
    {
        if (text != null)
            text.Enabled = false;
        base.StopVideo();
    }

    public void LoadNextScene()
    {
        _shouldSwitchLevel = false;
        Scenes.Load(nextLevel);
    }

    protected override void OnStart()
    {
        _playerCommon = SceneObject.Get<VideoPlayerCommon>();
        if (VideoPlayerSettings.VideoEnable)
            Begin();
        else
            Scenes.Load(GameScene);
    }

    protected override void OnStep()
    {
        if (_player == null)
            return;
        if (_player.IsPrepared && !_shouldSwitchLevel)
            KeepPlaying();
        if (_stop)
        {
            _stop = false;
            ShowPicture(false);
            _player.Stop();
            _shouldSwitchLevel = true;
        }
        else if (_shouldSwitchLevel && !_player.IsPlaying && nextLevel.Length > 0)
            Leave();
    }

    /// <summary>A phone may lack files, or keep the game from its storage. It is asked again in every frame.</summary>
    void Leave()
    {
        if (_obbCheckerPopup != null)
        {
            var isWhole = new ObbChecker().HasAll;
            _obbCheckerPopup.Show(!isWhole);
            if (!isWhole)
                return;
        }
        if (_runtimePermissionChecker == null)
            LoadNextScene();
        else
            _runtimePermissionChecker.CheckPermissions(LoadNextScene);
    }

    /// <summary>Nobody misses what is shown while another window is in front.</summary>
    void KeepPlaying()
    {
        if (Application.Focused && _player.IsPaused)
            _player.Play();
        else if (!Application.Focused && !_player.IsPaused)
            _player.Pause();
        if (_player.IsPlaying)
            ShowSubtitle(_player.PlayTime);
        // Whoever has seen it before need not wait for the button.
        if (Engine.Input.Down(KeyCode.Escape) || Engine.Input.Down(KeyCode.Space))
            StopVideo();
    }
}
