namespace Zelk;

/// <summary>Moves a lid or a door leaf: one clip, forwards to open and backwards to shut.</summary>
public sealed class Openable : Component
{
    public string AnimOpen = "Open";
    public float speed = 1;

    State mState = State.Close;

    [NonSerialized]
    ClipPlayer? mAnimation;

    public enum State
    {
        Open,
        Close,
    }

    public bool IsOpen => mState != State.Close;

    ClipPlayer? Player
    {
        get
        {
            // Asked for before the start too: an object may be set up in the frame that makes it.
            if (mAnimation == null)
                mAnimation = SceneObject.GetInChildren<ClipPlayer>(true);
            return mAnimation != null && mAnimation.Has(AnimOpen) ? mAnimation : null;
        }
    }

    /// <summary>Shows the state at once, as after loading a game.</summary>
    public void Init(bool open)
    {
        mState = open ? State.Open : State.Close;
        if (open && Player.Exists(out var player))
            player.JumpToEnd(AnimOpen);
    }

    /// <summary>Starts to move, or turns round while it moves.</summary>
    public void OpenOrClose(AudioClip? sound)
    {
        var player = Player;
        if (player == null)
            return;
        var moving = player.IsPlaying;
        if (!IsOpen)
        {
            player.SetSpeed(AnimOpen, speed);
            mState = State.Open;
        }
        else
        {
            player.SetSpeed(AnimOpen, -speed);
            if (player.TimeOf(AnimOpen) == 0)
                player.SetTime(AnimOpen, player.LengthOf(AnimOpen));
            mState = State.Close;
        }
        if (moving)
            return;
        if (sound != null && SceneObject.Get<AudioSource>().Exists(out var source))
            source.PlayOnce(sound);
        player.Play(AnimOpen);
    }
}
