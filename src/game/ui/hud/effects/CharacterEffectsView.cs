/*
 * Keeps one holder for blindness, one for each condition type and one for each effect whose icon
 * is valid and fits the body, all keyed by text in _effectHolders. Setup releases the old holders,
 * adds new ones and lays out the row. Later a holder that switches on or off calls
 * CheckEffectsScaling through its event, which counts the active icons and moves those beyond the
 * limit aside. Views come from _iconPool, which OnEnable makes, so nothing can be added before
 * that.
 */
using System.Numerics;
using Zelk.Common;

namespace Zelk;

/// <summary>The row of icons for all that acts on the character which a screen shows.</summary>
public sealed partial class CharacterEffectsView : Component
{
    const int MAX_VISIBLE = 11;

    readonly Dictionary<string, EffectIconHolder> _effectHolders = [];

    CharacterComponetStorage _storage = null!;
    Template _template = null!;
    SceneObject _container = null!;

    /// <summary>An icon that stands alone is larger and has its name beside it.</summary>
    bool _scaling;
    Animator? _animator;

    /// <summary>Takes the icons that there is no room for.</summary>
    SceneObject? _invisibleContainer;

    /// <summary>Tells that there are more.</summary>
    SceneObject? _foldIndication;

    /// <summary>Shown while there is no icon.</summary>
    SceneObject? _nothing;

    [NonSerialized]
    ObjectPool<EffectIconView>? _iconPool;

    public void Setup(CharacterComponent cc)
    {
        ClearEffects();
        var character = cc.Character;
        Add(BlindEffectIconHolder.Name, BlindEffectIconHolder.Name, view => new BlindEffectIconHolder(view, character));
        // The first condition of a type name wins. A second Add under the same key would overwrite
        // the holder without releasing it, and its view and subscription would be left behind.
        foreach (var condition in character.Conditions)
            if (condition.GetType().Name is var name && !_effectHolders.ContainsKey(name))
                Add(name, name, view => new ConditionEffectIconHolder(view, condition));
        foreach (var effect in character.Effects)
            AddEffect(effect, character);
        CheckEffectsScaling();
    }

    public void AddEffect(Effect effect, Character character)
    {
        var icon = effect.Proto.Icon;
        var male = character.creatureProto.Exists(out var body) && body.IsMale;
        // A character without a creature prototype counts as not male, so effects for males are
        // left out for it.
        if (effect.Proto._genderRestriction == (male ? EffectProto.GenderRestriction.ForFemale : EffectProto.GenderRestriction.ForMale) || !icon.IsValid())
            return;
        var name = icon.Get().Exists(out var sprite) ? sprite.Name : "";
        var key = $"{name}_{effect.ID}";
        if (_effectHolders.Remove(key, out var old))
            Release(old);
        Add(key, name, view => new PerkEffectIconHolder(view, effect));
    }

    public void ClearEffects()
    {
        foreach (var holder in _effectHolders.Values)
            Release(holder);
        _effectHolders.Clear();
    }

    /// <summary>Shows as many icons as there is room for.</summary>
    public void CheckEffectsScaling()
    {
        while (_invisibleContainer != null && _invisibleContainer.Children.Count > 0)
            Move(_invisibleContainer.Children[0], _container);
        var count = 0;
        EffectIconHolder? alone = null;
        foreach (var holder in _effectHolders.Values)
        {
            if (!holder.Active)
                continue;
            // Set by the first active icon and back to null by the second, so it names a holder
            // only if the count ends at 1.
            alone = ++count == 1 ? holder : null;
            if (count > MAX_VISIBLE && _invisibleContainer != null)
                Move(holder.View.SceneObject, _invisibleContainer);
        }
        // Comes after the moves, because Move sets the scale back to one.
        foreach (var holder in _effectHolders.Values)
            if (holder.Active)
                holder.SetScaled(holder == alone && _scaling);
        if (!_scaling && _animator != null)
            _animator.SetInt("effectcount", count);
        if (_nothing != null)
            _nothing.SetActive(count == 0);
        if (_foldIndication == null)
            return;
        _foldIndication.SetActive(count > MAX_VISIBLE);
        // Icons are put at the end of the row when added, so the sign has to be sent behind them
        // again.
        _foldIndication.SiblingIndex = _foldIndication.Parent!.Children.Count - 1;
    }

    public EffectIconView EffectIconViewFactory() => _template.Instantiate(_container).Get<EffectIconView>()!;

    void Add(string key, string name, Func<EffectIconView, EffectIconHolder> make)
    {
        var view = _iconPool!.Get()!;
        Move(view.SceneObject, _container);
        view.SceneObject.SiblingIndex = _container.Children.Count - 1;
        view.SceneObject.Name = name;
        var holder = _effectHolders[key] = make(view);
        // Attached after the constructor has set the first state, so building a row does not lay
        // it out once per icon. Whoever adds icons calls CheckEffectsScaling afterwards, as Setup
        // does.
        holder.OnActiveChanged += CheckEffectsScaling;
    }

    void Release(EffectIconHolder holder)
    {
        // Detached before Free, which disables the icon and would otherwise start a new layout in
        // the middle of clearing.
        holder.OnActiveChanged -= CheckEffectsScaling;
        _iconPool!.Release(holder.Free());
    }

    static void Move(SceneObject icon, SceneObject under)
    {
        icon.SetParent(under, keepWorld: false);
        icon.LocalScale = Vector3.One;
    }
}
