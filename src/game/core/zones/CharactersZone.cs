namespace Zelk;

/// <summary>
/// A volume that knows who stands inside. A character may have many colliders, but comes and goes once.
/// </summary>
public abstract class CharactersZone : Component
{
    public Filter filter;

    /// <summary>How many colliders of each are inside.</summary>
    [NonSerialized]
    Dictionary<CharacterComponent, int> _shown = [];

    public enum Filter
    {
        None,
        OnlyPlayerOrTeammate,
    }

    public bool IsAnyBodyHome => _shown.Count > 0;

    public CharacterComponent? GetCharacterComponentFromCollider(Collider collider)
    {
        var character = CharacterOf(collider);
        return character != null && (filter == Filter.None || character.IsPlayerOrTeammate) ? character : null;
    }

    protected abstract void OnCharacterEnter(CharacterComponent cc);

    protected abstract void OnCharacterExit(CharacterComponent cc);

    protected override void OnTriggerEnter(Collider other)
    {
        var character = GetCharacterComponentFromCollider(other);
        if (character == null)
            return;
        var inside = _shown.GetValueOrDefault(character);
        _shown[character] = inside + 1;
        if (inside == 0)
            OnCharacterEnter(character);
    }

    protected override void OnTriggerExit(Collider other)
    {
        // Who was destroyed inside can no longer say which character it was.
        if (other == null)
        {
            foreach (var gone in _shown.Keys.Where(static x => x == null).ToArray())
                Leave(gone);
            return;
        }
        // Whoever has left the party meanwhile leaves the zone all the same.
        var character = CharacterOf(other);
        if (character == null || !_shown.TryGetValue(character, out var inside))
            return;
        if (inside == 1)
            Leave(character);
        else
            _shown[character] = inside - 1;
    }

    protected override void OnDisable()
    {
        // A new list first: somebody may come back in while the others are told.
        var left = _shown;
        _shown = [];
        foreach (var character in left.Keys)
            if (character != null)
                OnCharacterExit(character);
    }

    static CharacterComponent? CharacterOf(Collider collider)
    {
        if (collider.SceneObject.Get<CharacterComponent>().Exists(out var own))
            return own;
        return collider.SceneObject.Get<ProxyComponent>().Exists(out var proxy) ? proxy.link as CharacterComponent : null;
    }

    void Leave(CharacterComponent character)
    {
        _shown.Remove(character);
        OnCharacterExit(character);
    }
}
