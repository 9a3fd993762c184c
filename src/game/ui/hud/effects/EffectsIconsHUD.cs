namespace Zelk;

/// <summary>Small pictures of all that ails or helps the member of the party whom a screen shows.</summary>
public sealed partial class EffectsIconsHUD : Component
{
    const string Prefix = "EffectIconHUD_";

    /// <summary>What each picture stands for: the class of a condition, or an effect's icon, "@" and its id.</summary>
    [NonSerialized]
    readonly List<string> _names = [];

    /// <summary>In the order of the names.</summary>
    [NonSerialized]
    readonly List<Picture> _images = [];

    /// <summary>Names that nothing has spoken for in this frame.</summary>
    [NonSerialized]
    readonly List<string> unwanted = [];

    Template _templateImage = null!;
    Sprite[] spriteConditions = [];

    public static CharacterComponent View => CharacterSelectorHUD.GetCurrent();

    /// <summary>Adds a picture, or takes it away.</summary>
    public void Process(Sprite? effectIcon, string protoName, bool state)
    {
        var at = _names.IndexOf(protoName);
        if (at < 0 && state)
            Add(effectIcon, protoName);
        else if (at >= 0 && !state)
            Remove(at);
    }

    public void Clear()
    {
        _tooltipObject = null;
        _names.Clear();
        _images.Clear();
        HideTooltip();
    }

    protected override void OnStart() => Clear();

    protected override void OnStep()
    {
        unwanted.Clear();
        unwanted.AddRange(_names);
        var character = View.Character;
        foreach (var condition in character.Conditions)
            if (condition.Level != ConditionLevel.Normal && PictureOf(condition.GetType().Name).Exists(out var sprite))
                Keep(condition.GetType().Name, sprite);
        foreach (var effect in character.Effects)
            if (IconOf(effect, character).Exists(out var icon))
                Keep(Known(icon, effect) ?? $"{icon.Name}@{effect.ID}", icon);
        foreach (var name in unwanted)
            Process(null, name, false);
        UpdateTooltipText();
        StepThrough();
    }

    void Keep(string name, Sprite icon)
    {
        unwanted.Remove(name);
        Process(icon, name, true);
    }

    Sprite? PictureOf(string condition)
    {
        foreach (var sprite in spriteConditions)
            if (sprite.Name == condition)
                return sprite;
        return null;
    }

    /// <summary>None for what does nothing now, or was made for the other sex.</summary>
    static Sprite? IconOf(Effect effect, Character character)
    {
        var male = character.creatureProto.Exists(out var body) && body.IsMale;
        var others = male ? EffectProto.GenderRestriction.ForFemale : EffectProto.GenderRestriction.ForMale;
        return effect.Proto._genderRestriction != others && effect.Proto.Icon.IsValid() && effect.Active ? effect.Proto.Icon.Get() : null;
    }

    /// <summary>Found without making a text anew in every frame.</summary>
    string? Known(Sprite icon, Effect effect)
    {
        foreach (var name in _names)
            if (IsNamed(name, icon, effect))
                return name;
        return null;
    }

    static bool IsNamed(string name, Sprite icon, Effect effect) =>
        name.Length == icon.Name.Length + 1 + effect.ID.Length && name[icon.Name.Length] == '@'
        && name.StartsWith(icon.Name, StringComparison.Ordinal) && name.EndsWith(effect.ID, StringComparison.Ordinal);

    void Add(Sprite? icon, string name)
    {
        var made = _templateImage.Instantiate(SceneObject);
        made.Name = Prefix + name;
        var image = made.GetInChildren<Picture>(inactiveToo: true)!;
        image.Sprite = icon;
        CreateTooltip(made);
        _names.Add(name);
        _images.Add(image);
    }

    void Remove(int at)
    {
        var gone = HolderOf(at);
        if (gone == _tooltipObject)
            HideTooltip();
        _names.RemoveAt(at);
        _images.RemoveAt(at);
        gone.Destroy();
    }

    /// <summary>The picture may lie on a plate of its own.</summary>
    SceneObject HolderOf(int at)
    {
        var holder = _images[at].SceneObject;
        while (holder.Parent != SceneObject)
            holder = holder.Parent!;
        return holder;
    }
}
