/*
 * Binds a card to one perk and to whichever character its storage holds, and trades that perk
 * against the free points of the world. SetPerk or enabling subscribes to the storage, and Bind
 * then listens to the character's perks. A click goes through Choose to Activate, which changes
 * points and perks; the perk events redraw this card and others bound to the same character.
 */
using static Zelk.CharacterStats;

namespace Zelk;

/// <summary>A card to learn a perk with, or to give it back.</summary>
public sealed class CreationPerkView : Component, IExplained, IPointerDown
{
    /// <summary>A finger that rests longer reads what the perk does.</summary>
    const double ReadingSeconds = 0.5;

    CharacterComponetStorage _storage = null!;
    LocText _name = null!;
    LocText? _nameHint;
    LocText? _description;
    Animator? _animator;

    /// <summary>Seen while the character has the perk.</summary>
    Graphic? _mark;

    /// <summary>Fades a card that can't be taken now.</summary>
    UiGroup? _group;

    Picture? _sign;
    StatInfoHUD? _info;

    Perk _perk;

    /// <summary>
    /// The character whose perk events are subscribed to, or null while there is none; Activate
    /// does nothing then.
    /// </summary>
    [NonSerialized]
    Character? _lastCharacter;

    [NonSerialized]
    IDisposable? _characterSubscription;

    [NonSerialized]
    double pressedSince;

    static ObservableIntProperty Points => Game.World.freePerkPoints;

    static CharacterProtoStats.PerksContainer PerksOf(Character character) => character.GetProtoStats()!.PerksObservable;

    public void SetPerk(CharacterComponetStorage storage, Perk perk, StatInfoHUD? info)
    {
        (_storage, _info) = (storage, info);
        SetPerk(perk);
    }

    public void SetPerk(Perk perk)
    {
        _perk = perk;
        Follow();
        Setup();
    }

    public void Setup()
    {
        // The texts get the perk's name in lower case, such as "blackbelt", while the picture path
        // below keeps "BlackBelt".
        foreach (var text in (ReadOnlySpan<LocText?>)[_name, _nameHint, _description])
            if (text != null)
                text.SetKeyValues(_perk.ToString().ToLowerInvariant());
        if (_sign != null)
            _sign.Sprite = ResourceManager.Load<Sprite>("UI/Icons/Perks/" + _perk, ResourceManager.EXT_TEXTURE);
    }

    public void ShowInfo()
    {
        if (_info != null)
            _info.ShowAt(SceneObject, StatHint.Describe("perks." + _perk));
    }

    public void HideInfo()
    {
        if (_info != null)
            _info.HideAt(SceneObject);
    }

    public void OnPointerDown(PointerEvent e) => pressedSince = Time.RealNow;

    /// <summary>For the card's button. Whoever only read takes nothing.</summary>
    public void Choose()
    {
        // Only touch without a gamepad is timed: a press of 0.3 seconds chooses, one of 0.7
        // seconds doesn't.
        if (PadSelection.IsUsed || !TouchPlay.IsUsed || Time.RealNow - pressedSince < ReadingSeconds)
            Activate();
    }

    public void Activate()
    {
        if (_lastCharacter is null)
            return;
        var perks = PerksOf(_lastCharacter);
        if (perks.Contains(_perk))
        {
            // Points change before the perks, here and below, because only perk events redraw the
            // cards and the redraw reads the points. When the last point is spent, other cards
            // must already see 0 to fade.
            Points.Set(Points.Value + 1);
            perks.Remove(_perk);
        }
        else if (Points.Value > 0 && !CheckIntersectionWithAntipodes())
        {
            Points.Set(Points.Value - 1);
            perks.Add(_perk);
        }
    }

    public bool CheckIntersectionWithAntipodes() =>
        _lastCharacter is { } character && AntipodesPerk.Of(_perk).Any(PerksOf(character).Contains);

    protected override void OnEnable()
    {
        // A card fresh from its template may be enabled before SetPerk has given it a storage;
        // SetPerk follows it then.
        if (_storage != null)
            Follow();
    }

    protected override void OnDisable()
    {
        _characterSubscription?.Dispose();
        _characterSubscription = null;
        Unbind();
    }

    void Follow()
    {
        // Both SetPerk and OnEnable come here, so the earlier subscription is dropped before a new
        // one is made.
        _characterSubscription?.Dispose();
        _characterSubscription = _storage.CharacterComponent.Subscribe(Bind);
        Bind(_storage.CharacterComponent.Value);
    }

    void Bind(CharacterComponent? component)
    {
        Unbind();
        if (component == null)
            return;
        _lastCharacter = component.Character;
        var perks = PerksOf(_lastCharacter);
        perks.OnItemAdded += OnPerkChanged;
        perks.OnItemRemoved += OnPerkChanged;
        // Draws the card for the new character at once; the argument is ignored.
        OnPerkChanged(_perk);
    }

    void Unbind()
    {
        if (_lastCharacter is null)
            return;
        // Uses the remembered character, since the storage may already hold the next one and the
        // handlers must leave the old one.
        var perks = PerksOf(_lastCharacter);
        perks.OnItemAdded -= OnPerkChanged;
        perks.OnItemRemoved -= OnPerkChanged;
        _lastCharacter = null;
    }

    /// <summary>
    /// Runs for any perk of the character, not just this card's, since learning another may exclude
    /// this one or use up the points.
    /// </summary>
    void OnPerkChanged(Perk _)
    {
        var active = PerksOf(_lastCharacter!).Contains(_perk);
        // A perk that is held is never blocked, even with 0 points, so it can still be given back.
        var blocked = !active && (Points.Value <= 0 || CheckIntersectionWithAntipodes());
        if (_mark != null)
            _mark.Enabled = active;
        if (_group != null)
            _group.Alpha = blocked ? 0.45f : 1;
        var caption = _name == null ? null : _name.SceneObject.Get<Label>();
        if (caption != null)
            caption.Bold = active;
        if (_animator == null)
            return;
        _animator.SetBool("active", active);
        _animator.SetBool("blocked", blocked);
    }
}
