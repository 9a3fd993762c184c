using System.Globalization;

namespace Zelk;

/// <summary>Several clips in a row, each with a voice and texts of its own. A step of the story plays those that fit the past.</summary>
public sealed class VideoScenario : SubtitledVideo
{
    public string audioDir = "";
    public ScenarioClip[] clips = [];

    string subtitleDir = "";
    VideoPlayer _vidioPlayer = null!;
    SceneObject _skipButton = null!;
    bool _isEnd;

    [NonSerialized]
    AudioSource _audio = null!;

    public string GetAudioDir() => audioDir;

    public string GetSubtitleDir() => subtitleDir;

    /// <summary>The clip that plays now is the last.</summary>
    public bool IsEnd() => _isEnd;

    /// <summary>English stands in for other languages. Without any file the texts stay as they are.</summary>
    public void LoadSubtitles(int index, string lang)
    {
        foreach (var language in (string[])[lang, "en"])
        {
            var path = string.Create(CultureInfo.InvariantCulture, $"{subtitleDir}/{language}_{index + 1:00}");
            if (TryReadSubtitles(path))
                return;
        }
    }

    /// <summary>For the control that skips a clip: the story goes on once the voice is silent.</summary>
    public void VideoPlayerStop()
    {
        _vidioPlayer.Stop();
        _audio.Stop();
        _audio.PlayTime = 0;
    }

    protected override void OnStart()
    {
        _audio = SceneObject.Get<AudioSource>()!;
        StartRoutine(ShowSkipButton(SkipDelay, _skipButton));
    }

    protected override void OnStep() => ShowSubtitle(_audio.PlayTime);

    public sealed class ScenarioClip
    {
        /// <summary>Only who has this note sees the clip.</summary>
        public string trigger = "";

        /// <summary>Who has one of these doesn't: somebody whom the clip shows is dead.</summary>
        public string[] unless = [];

        public VideoClip? videoClip;

        public bool Fits(Notebook past) => past.HasNote(trigger) && !Array.Exists(unless, past.HasNote);
    }
}
