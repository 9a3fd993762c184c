using System.Globalization;

namespace Zelk;

/// <summary>Plays a sound at the owner, or at the player when the owner is a thing. Music may go on after a load.</summary>
public sealed class PlaySoundNode : StateNode
{
    /// <summary>Second by second, in the owner's memory. Only sounds that find it there keep their place.</summary>
    public const string AudioPlayingPosition = "AUDIOPLAYINGPOSITION";

    /// <summary>Uses the source that the owner itself has, with its settings.</summary>
    bool playOnObject;

    bool saveStateOnSaveAndLoad;
    string sound = "";
    bool hadOwner;

    public override void Start()
    {
        hadOwner = gameObject != null;
        if (sound.Length > 0)
            ResourceManager.LoadAsync<AudioClip>(sound, ResourceManager.EXT_AUDIO, playOnObject ? PlayOnObject : PlayAtSomebody);
    }

    protected override void OnUpdate()
    {
        if (!saveStateOnSaveAndLoad || !TryGet<AudioSource>(gameObject, out var source) || Owner is not { } owner)
            return;
        if (!source.IsPlaying)
        {
            owner.RemoveKey(AudioPlayingPosition);
            DoneAll(false);
        }
        else if (owner.HasKey(AudioPlayingPosition))
            owner.AddKeyValue(AudioPlayingPosition, source.PlayTime.ToString(CultureInfo.InvariantCulture));
    }

    protected override void Keys(NodeKeys keys)
    {
        keys.Text("sound", ref sound);
        keys.Flag("playOnObject", ref playOnObject);
        keys.Flag("saveStateOnSaveAndLoad", ref saveStateOnSaveAndLoad);
    }

    void PlayOnObject(AudioClip? clip)
    {
        if (clip == null || !TryGet<AudioSource>(gameObject, out var source))
            return;
        source.Clip = clip;
        source.Play();
        if (!saveStateOnSaveAndLoad)
            source.PlayTime = 0;
        else if (Owner is { } owner && owner.HasKey(AudioPlayingPosition))
        {
            _ = float.TryParse(owner.GetValue(AudioPlayingPosition), NumberStyles.Float, CultureInfo.InvariantCulture, out var position);
            source.PlayTime = position;
            Wait();
        }
    }

    void PlayAtSomebody(AudioClip? clip)
    {
        // The owner may be gone before the sound has come.
        if (clip != null && (gameObject != null || !hadOwner) && (TryGetCharacter(gameObject, out var who) || TryGetPlayer(out who)))
            who.PlaySoundOnPlace(clip, 1);
    }
}
