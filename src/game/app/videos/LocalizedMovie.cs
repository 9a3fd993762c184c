namespace Zelk;

/// <summary>A video that speaks the player's language, where it has learned that.</summary>
public abstract class LocalizedMovie : SubtitledVideo
{
    const string Subtitles = "Localization/Subtitles/";

    string subtitleName = "";

    /// <summary>The language of each sound track, in their order.</summary>
    string[] tracks = [];

    SceneObject? _skipButton;

    [NonSerialized]
    protected VideoPlayer _player = null!;

    [NonSerialized]
    protected VideoPlayerCommon? _playerCommon;

    /// <summary>Somebody has seen enough, or there is no more.</summary>
    [NonSerialized]
    protected bool _stop;

    /// <summary>For the control that skips the video.</summary>
    public virtual void StopVideo()
    {
        _stop = true;
        if (_playerCommon != null)
            _playerCommon.OnPlayerStop();
    }

    public void Skip()
    {
        _stop = true;
        ShowPicture(false);
    }

    public void Prepared()
    {
        _player.Play();
        ShowPicture(true);
    }

    public void EnableAudioTrackByLang(string lang)
    {
        var chosen = GetAudioTrackIdByLang(lang);
        for (var i = 0; i < tracks.Length; i++)
            _player.SetTrack(i, i == chosen);
    }

    /// <summary>English stands in for other languages.</summary>
    public void EnableSubtitleTrackByLang(string lang)
    {
        if (!TryReadSubtitles($"{Subtitles}{subtitleName}_{lang}"))
            TryReadSubtitles($"{Subtitles}{subtitleName}_en");
    }

    /// <summary>The first one serves whoever speaks none of the others.</summary>
    public ushort GetAudioTrackIdByLang(string lang) => (ushort)Math.Max(Array.IndexOf(tracks, lang), 0);

    protected void Begin()
    {
        _player = SceneObject.Get<VideoPlayer>()!;
        if (SceneObject.Get<Camera>().Exists(out var camera))
            _player.TargetCamera = camera;
        var language = Localization.GetDetectLanguage();
        EnableAudioTrackByLang(language);
        EnableSubtitleTrackByLang(language);
        _player.EndReached.Add(Skip);
        _player.Prepared.Add(Prepared);
        _player.Failed.Add(HandleError);
        _player.Prepare();
        if (_skipButton != null)
            StartRoutine(ShowSkipButton(SkipDelay, _skipButton));
    }

    protected void ShowPicture(bool shown)
    {
        if (_player.TargetCamera.Exists(out var camera))
            camera.LayerMask = shown ? 1 : 0;
    }

    void HandleError(string message) => Log.Error($"The video '{Name}' fails: {message}");
}
