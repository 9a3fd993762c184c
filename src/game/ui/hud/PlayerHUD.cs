using System.Numerics;

namespace Zelk;

/// <summary>The interface of play: messages, sounds, floating texts and the way to all its screens.</summary>
public sealed partial class PlayerHUD : Component
{
    public static readonly Color DefaultWhoopColor = new(1, 0.964f, 0.658f);
    public static readonly Color RedWhoopColor = new(1, 0, 0);
    public static readonly Color FrendlyFireWhoopColor = new(1, 0.6f, 0);
    public static readonly Color HealWhoopColor = new(0, 1, 0);
    public static readonly Color SuccessWhoopColor = new(0, 1, 0);
    public static readonly Color FailWhoopColor = new(1, 0, 0);

    public Sounds m_Sounds = new();

    public AudioSource? m_AudioSource;

    [field: NonSerialized]
    public GameLog Log { get; private set; } = null!;

    [field: NonSerialized]
    public InventoryHUD Inventory { get; private set; } = null!;

    [field: NonSerialized]
    public PinMenuHUD pinMenu { get; private set; } = null!;

    /// <summary>Something holds the game until it is over.</summary>
    public bool HasWaitState => false;

    public bool HasModal => Inventory.IsShown || HasWaitState;

    public void PlayUISound(AudioClip? clip)
    {
        if (clip != null && m_AudioSource != null)
            m_AudioSource.PlayOnce(clip);
    }

    /// <summary>Lets a text rise beside something in the world.</summary>
    public void Whoop(string text, Vector3 offset, SceneObject follow, Color color, float wait, float speed) =>
        FloatingText.Show(text, offset, follow, color, wait, speed);

    public void ShowFlashSplash(float seconds)
    {
    }

    /// <summary>Opens somebody's or something's pocket to the character; the callback comes when it is shut again.</summary>
    public void ShowPocket(CharacterComponent characterComponent, Inventory pocket, bool steal, string fraction, Action? callback, CharacterComponent? targetCharacter) =>
        callback?.Invoke();

    protected override void OnCreate()
    {
        Log = SceneObject.GetOrAdd<GameLog>();
        Inventory = SceneObject.GetOrAdd<InventoryHUD>();
        pinMenu = new SceneObject("PinMenu", SceneObject).Add<PinMenuHUD>();
        pinMenu.SceneObject.SetActive(false);
    }
}
