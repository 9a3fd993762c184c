using JSon;

namespace Zelk;

/// <summary>An effect at work on a character, timed by the world's clock.</summary>
public sealed partial class Effect
{
    const long NotYet = -1;

    long _processTime = NotYet;
    long _applyTime = NotYet;
    EffectProto? _proto;
    bool _isActive;

    public Effect()
    {
    }

    public Effect(EffectProto proto) => _proto = proto;

    /// <summary>Some change of statistics begins to act.</summary>
    public event Action? OnActivate;

    public event Action? OnDeactivate;

    public string ID { get; set; } = Guid.NewGuid().ToString();

    /// <summary>Only an effect whose record named a lost prototype has none; it is never kept.</summary>
    public EffectProto Proto => _proto!;

    /// <summary>The world time at which it began.</summary>
    public long ProcessTime => _processTime;

    /// <summary>Some change of statistics acts now.</summary>
    public bool Active
    {
        get
        {
            foreach (var modifier in Proto.Modifiers)
                if (IsActing(modifier))
                    return true;
            return false;
        }
    }

    public bool Done => Now >= _processTime + Proto.Duration;

    static long Now => Game.World.worldTime.Time;

    /// <summary>False when the effect is not for this character's sex.</summary>
    public bool Begin(CharacterComponent characterComponent, CharacterComponent? initiator)
    {
        _processTime = Now;
        var character = characterComponent.Character;
        var male = character.creatureProto.Exists(out var body) && body.IsMale;
        if (Proto._genderRestriction == (male ? EffectProto.GenderRestriction.ForFemale : EffectProto.GenderRestriction.ForMale))
            return false;
        Apply(characterComponent, initiator);
        if (Proto._addiction == EffectProto.AddictionEffect.Drug)
            character.DrugAddiction?.Bulk(character);
        else if (Proto._addiction == EffectProto.AddictionEffect.Alcoholic)
            character.AlcoholAddiction?.Bulk(character);
        return true;
    }

    public void CollectModifiers(Modifiers m)
    {
        foreach (var modifier in Proto.Modifiers)
            if (IsActing(modifier))
                m.Add(modifier);
    }

    public void CheckActivity()
    {
        if (Active == _isActive)
            return;
        _isActive = !_isActive;
        (_isActive ? OnActivate : OnDeactivate)?.Invoke();
    }

    public void Serialize(JNode node)
    {
        node["proto"] = Proto.Name;
        node["timer"].AsGameTime = _processTime;
        node["apply"].AsGameTime = _applyTime;
    }

    /// <summary>False when the prototype is lost: such an effect can do nothing.</summary>
    public bool Deserialize(JNode node)
    {
        var path = EffectProto.Folder + node["proto"].AsString;
        _proto = ResourceManager.Load<EffectProto>(path, ResourceManager.EXT_ASSET);
        _processTime = node["timer"].AsGameTime;
        _applyTime = node["apply"].AsGameTime;
        if (_proto != null)
            return true;
        Log.Error($"The saved effect '{path}' no longer exists; it is left out.");
        return false;
    }

    bool IsActing(EffectModifier modifier)
    {
        if (_processTime == NotYet)
            return false;
        var start = _processTime + modifier.Delay;
        return Game.World.worldTime.InTimeRange(start, start + modifier.Duration);
    }
}
