/*
 * Plays a video in place of the world and interface, then moves on to the next level if one is
 * named. ShowVideo hands the state to SetWaitState, or goes straight to the level when there is no
 * video to show. Begin switches off camera and level and starts the film, Update watches for its
 * end, and End switches both back on.
 */
namespace Zelk;

public sealed partial class PlayerHUD
{
    const string Movies = "UI/Movie/";

    /// <summary>Shows a video over everything; another level may follow it.</summary>
    public void ShowVideo(string name, string nextLevel, string enterPoint, bool levelOut, bool canAutoSave)
    {
        // With video turned off the movie is null without an error, and the level change below
        // still happens.
        var movie = VideoPlayerSettings.VideoEnable ? ResourceManager.Load<Template>(Movies + name, ResourceManager.EXT_TEMPLATE) : null;
        if (movie != null)
        {
            SetWaitState(new VideoWaitState(movie, nextLevel, enterPoint, levelOut, canAutoSave));
            return;
        }
        if (VideoPlayerSettings.VideoEnable)
            Zelk.Engine.Log.Error($"There is no video '{name}'.");
        if (nextLevel.Length > 0)
            Game.World.NextLevel(nextLevel, enterPoint, levelOut, canAutoSave);
    }

    public class VideoWaitState(Template movie, string nextLevel, string enterPoint, bool levelOut, bool canAutoSave) : WaitState
    {
        readonly string _nextLevel = nextLevel;
        readonly string _enterPoint = enterPoint;

        SceneObject _videoObject = null!;
        VideoPlayer _videoPlayer = null!;
        VideoPlayerCommon? _videoPlayerCommon;
        SceneObject? _level;
        Camera? _camera;
        bool _endOfVideo;
        bool asked;

        public override void Begin()
        {
            _camera = Game.World.cameraControl.Exists(out var control) ? control.Get<Camera>() : null;
            if (_camera != null)
                _camera.Enabled = false;
            _videoObject = movie.Instantiate();
            _videoPlayer = _videoObject.GetInChildren<VideoPlayer>()!;
            _videoPlayer.Play();
            // This event and the optional component's stop handler both set the flag; Update also
            // looks at the player itself, so the end is noticed without either.
            _videoPlayer.EndReached.Add(() => _endOfVideo = true, _videoPlayer);
            _videoPlayerCommon = _videoObject.GetInChildren<VideoPlayerCommon>();
            if (_videoPlayerCommon != null)
                _videoPlayerCommon.onPlayerStop += OnVideoEnd;
            _owner.SetHUDVisible(false);
            _level = GameUtils.FindInLevel("Level");
            if (_level != null)
                _level.SetActive(false);
            _owner.DeactivatePDA();
            _owner.DeactivateQuests();
            _owner.DeactivateInventory();
            _owner.SetPlayerUIEnabled(false, false, false);
        }

        public override void Update()
        {
            if (_videoPlayer.IsPrepared && _videoPlayer.IsPaused)
                _videoPlayer.Play();
            // A player that isn't playing counts as finished only once it is prepared and its
            // frame is 0 or more, so a film still being prepared isn't taken for an ended one.
            if (!_endOfVideo && !(_videoPlayer.IsPrepared && !_videoPlayer.IsPlaying && _videoPlayer.Frame >= 0))
                return;
            var world = Game.World;
            // The splash of the next level takes this state's place; there is none on the way to where one is.
            if (_nextLevel.Length == 0 || _nextLevel == world.LevelName)
                _owner.SetWaitState(null);
            else if (!asked)
                world.NextLevel(_nextLevel, _enterPoint, levelOut, canAutoSave);
            // The state keeps updating until another replaces it, so without this flag NextLevel
            // would be called again in the next frame.
            asked = true;
        }

        public override void End()
        {
            // Null if Begin found no level. When a loading splash takes over, this runs before the
            // splash's Begin, which then has the last word on the canvases.
            if (_level != null)
                _level.SetActive(true);
            if (_camera != null)
                _camera.Enabled = true;
            _videoObject.Destroy();
            // The film has closed what was open, but a talk may go on.
            _owner.SetHUDVisible(_owner.GetCanvasesStackedSwitcher.Top() == UI.Utils.CanvasesSwitcher.CanvasKind.UI);
            _owner.SetPlayerUIEnabled(true, false, false);
        }

        void OnVideoEnd(VideoPlayer vp)
        {
            _endOfVideo = true;
            _videoPlayerCommon!.onPlayerStop -= OnVideoEnd;
        }
    }
}
