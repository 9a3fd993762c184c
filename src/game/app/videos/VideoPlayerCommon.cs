namespace Zelk;

/// <summary>Beside a video: tells that the player has seen enough.</summary>
public sealed class VideoPlayerCommon : Component
{
    VideoPlayer _videoPlayer = null!;

    public event Action<VideoPlayer>? onPlayerStop;

    /// <summary>For the control that skips the video.</summary>
    public void OnPlayerStop() => onPlayerStop?.Invoke(_videoPlayer);
}
