/*
 * Shows one read-only statistic of the character in the storage. The row's model says which one;
 * Bind subscribes to its value, and Show writes caption, description and number. A new character
 * or a new statistic both lead back to Bind.
 */
using static Zelk.CharacterStats;

namespace Zelk;

/// <summary>A statistic that follows from others, and can only be read.</summary>
public sealed class CharacterSimpleStatView : Component
{
    /// <summary>Without one it is that of the screen around the row.</summary>
    CharacterComponetStorage? _storage;
    CharacterStatModel _model = null!;
    LocText _text = null!;
    LocText? _description;

    [NonSerialized]
    IDisposable? _characterSubscription;

    [NonSerialized]
    IDisposable? _statSubscription;

    protected override void OnCreate()
    {
        if (_storage == null)
            _storage = SceneObject.GetInParents<CharacterComponetStorage>()!;
        // Another statistic has another observable, so the row must bind again rather than just
        // redraw.
        _model.OnStatChanged += _ => Bind(_storage.CharacterComponent.Value);
    }

    protected override void OnEnable()
    {
        _characterSubscription = _storage!.CharacterComponent.Subscribe(Bind);
        Bind(_storage.CharacterComponent.Value);
    }

    protected override void OnDisable()
    {
        _characterSubscription?.Dispose();
        _statSubscription?.Dispose();
    }

    void Bind(CharacterComponent? character)
    {
        _statSubscription?.Dispose();
        _statSubscription = null;
        if (character == null)
            return;
        var stat = _model.GetStatId;
        var value = character.Character.Stats.GetValue(stat);
        _statSubscription = value.Subscribe(x => Show(character, stat, x));
        Show(character, stat, value.Value);
    }

    void Show(CharacterComponent character, Stat stat, int value)
    {
        var key = stat.ToString().ToLowerInvariant();
        _text.SetKeyValues(key);
        // The description of melee damage is stored under a key with this spelling, while the
        // caption uses the plain lower-case name.
        if (_description != null)
            _description.SetKeyValues(stat == Stat.MeleeDamage ? "melledamage" : key);
        // For ArmorClass the observed value only tells when to redraw; the number itself comes
        // from DodgeClass. CarryWeight is divided as an integer, so 45500 reads 45.
        _text.SetTextValues(stat switch
        {
            Stat.ArmorClass => character.DodgeClass,
            Stat.CarryWeight => value / 1000,
            _ => value,
        });
    }
}
