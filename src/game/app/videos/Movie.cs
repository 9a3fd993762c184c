namespace Zelk;

/// <summary>A video in the middle of the game. Whoever began it takes it away.</summary>
public sealed class Movie : LocalizedMovie
{
    protected override void OnStart()
    {
        _playerCommon = SceneObject.Get<VideoPlayerCommon>();
        Begin();
    }

    protected override void OnStep()
    {
        ShowSubtitle(_player.PlayTime);
        if (!_stop)
            return;
        ShowPicture(false);
        _stop = false;
        _player.Stop();
    }
}
