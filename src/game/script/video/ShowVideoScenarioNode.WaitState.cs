/*
 * Plays the clips of a scenario in order as a wait state of the HUD, then loads the main menu. The
 * constructor builds the movie and calls Play for the first clip. Play either prepares the video
 * or marks the clip as left out, and PrepareCompleted starts picture and sound together. Update
 * moves on when the present clip has begun and then stopped; _scenarioIndex, _play and silent
 * carry the state between these steps.
 */
using System.Globalization;

namespace Zelk;

public sealed partial class ShowVideoScenarioNode
{
    /// <summary>A row of clips, each as long as somebody speaks.</summary>
    public class ShowVideoScenarioWaitState : PlayerHUD.WaitState
    {
        readonly VideoPlayer _videoPlayer;
        readonly VideoScenario _videoScenario;
        readonly AudioSource _audioSource;
        readonly Camera? _camera;
        SceneObject? _level;
        int _scenarioIndex;

        /// <summary>The present clip is heard, or left out.</summary>
        bool _play;

        /// <summary>Nobody has spoken this clip, which lasts as long as its pictures then.</summary>
        bool silent;

        public ShowVideoScenarioWaitState(Template movie)
        {
            _camera = Game.World.cameraControl.Exists(out var control) ? control.Get<Camera>() : null;
            if (_camera != null)
                _camera.Enabled = false;
            var _videoObject = movie.Instantiate();
            _videoPlayer = _videoObject.GetInChildren<VideoPlayer>()!;
            _videoScenario = _videoObject.GetInChildren<VideoScenario>()!;
            _audioSource = _videoObject.GetInChildren<AudioSource>()!;
            _videoPlayer.TargetCamera = _videoObject.GetInChildren<Camera>();
            // Added before Play(0), which may call Prepare, so that the completion finds its
            // listener.
            _videoPlayer.Prepared.Add(PrepareCompleted, _videoPlayer);
            ShowPicture(false);
            Play(0);
        }

        public override void Begin()
        {
            _owner.SetHUDVisible(false);
            _owner.SetPlayerUIEnabled(false, false, false);
            _level = GameUtils.FindInLevel("Level");
            if (_level != null)
                _level.SetActive(false);
        }

        public override void Update()
        {
            if (_scenarioIndex >= _videoScenario.clips.Length)
                return;
            // Set only once the play time has risen above 0, so that the stretch in which the
            // video is still being prepared is not taken for the end of the clip.
            _play |= (silent ? _videoPlayer.PlayTime : _audioSource.PlayTime) > 0;
            if (_videoPlayer.IsPrepared && Application.Focused && _videoPlayer.IsPaused)
                _videoPlayer.Play();
            else if (!Application.Focused && _videoPlayer.IsPlaying)
                _videoPlayer.Pause();
            ShowPicture(_play && _videoPlayer.IsPlaying && _videoPlayer.PlayTime > 0);
            var goesOn = silent ? _videoPlayer.IsPlaying : _audioSource.IsPlaying;
            // Without focus the video is paused, so a clip that stands still then must not count
            // as finished.
            if (!_play || goesOn || !Application.Focused)
                return;
            if (++_scenarioIndex < _videoScenario.clips.Length && !_videoScenario.IsEnd())
            {
                Play(_scenarioIndex);
                return;
            }
            // Makes the check at the top of Update return from now on, so the menu is loaded once
            // even if IsEnd cut the row short.
            _scenarioIndex = _videoScenario.clips.Length;
            Scenes.Load("MainMenu");
        }

        void Play(int index)
        {
            _audioSource.Stop();
            silent = false;
            // A clip that does not fit sets _play with the sound stopped and nothing prepared, so
            // the next Update with focus goes straight on to the following clip.
            _play = !_videoScenario.clips[index].Fits(Game.World.notebook);
            if (_play)
                return;
            _videoPlayer.Stop();
            _videoPlayer.Clip = _videoScenario.clips[index].videoClip;
            _audioSource.Clip = GetTrackByLang(index, Localization.Language);
            silent = _audioSource.Clip == null;
            if (!silent)
                _videoScenario.LoadSubtitles(index, Localization.Language);
            _videoPlayer.Prepare();
        }

        void PrepareCompleted()
        {
            _videoPlayer.Play();
            _audioSource.Play();
        }

        /// <summary>English stands in for other languages.</summary>
        AudioClip? GetTrackByLang(int index, string lang)
        {
            foreach (var language in (string[])[lang, "en"])
            {
                // Tracks count from 1 with two digits: index 0 in English ends in en_01.
                var path = string.Create(CultureInfo.InvariantCulture, $"{_videoScenario.audioDir}/{language}_{index + 1:00}");
                if (App.Current.Assets.Has(path, typeof(AudioClip)))
                    return ResourceManager.Load<AudioClip>(path, ResourceManager.EXT_AUDIO);
            }
            return null;
        }

        void ShowPicture(bool shown)
        {
            if (_videoPlayer.TargetCamera.Exists(out var camera))
                camera.LayerMask = shown ? 1 : 0;
        }
    }
}
