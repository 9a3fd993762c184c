using System.Diagnostics.CodeAnalysis;
using System.Globalization;

namespace Zelk;

public abstract partial class StateNode
{
    /// <summary>What the step asked for and didn't find.</summary>
    string? missing;

    bool toldOfMissing;

    /// <summary>The entity whose script this is.</summary>
    protected EntityComponent? OwnerComponent => ComponentOf(gameObject);

    /// <summary>What scripts remember is kept with entities. None when the owner shows no entity.</summary>
    protected Entity? Owner => EntityOf(gameObject);

    protected static Entity? PlayerEntity => Game.World.PlayerCharacter.Exists(out var player) ? player.Entity : null;

    /// <summary>The player's character.</summary>
    protected static bool TryGetPlayer([NotNullWhen(true)] out CharacterComponent? player) => (player = Game.World.PlayerCharacter) != null;

    protected static bool TryGetCharacter(SceneObject? target, [NotNullWhen(true)] out CharacterComponent? who) =>
        (who = target == null ? null : target.Get<CharacterComponent>()) != null;

    /// <summary>False when there is no such object, and when it has no such part.</summary>
    protected static bool TryGet<T>(SceneObject? target, [NotNullWhen(true)] out T? part) where T : Component =>
        (part = target == null ? null : target.Get<T>()) != null;

    protected static EntityComponent? ComponentOf(SceneObject? target) => target == null ? null : target.Get<EntityComponent>();

    protected static Entity? EntityOf(SceneObject? target) => ComponentOf(target).Exists(out var component) ? component.Entity : null;

    /// <summary>The owner, unless a name is given. That may hold $TOKENS$ when it begins with one.</summary>
    public SceneObject? GetObjectByName(string name)
    {
        if (name.Length == 0)
            return gameObject;
        return Noted(name, GameUtils.FindHierarchicalObject(name[0] == '$' ? Expand(name) : name));
    }

    /// <summary>An object that has to be named.</summary>
    protected SceneObject? FindNamed(string name) => Noted(name, GameUtils.FindHierarchicalObject(name));

    /// <summary>Leaves out what is switched off.</summary>
    protected SceneObject? FindActive(string name) => Noted(name, GameUtils.FindInLevel(name));

    /// <summary>Warns once, since people die and things are taken. A step that only asks has its answer.</summary>
    internal void TellOfMissing()
    {
        if (missing is null)
            return;
        if (!toldOfMissing)
            Log.Warning($"Nothing is called '{missing}': {Place}.");
        (missing, toldOfMissing) = (null, true);
    }

    SceneObject? Noted(string name, SceneObject? found)
    {
        if (found == null)
            missing = name;
        return found;
    }

    /// <summary>Puts values in the place of $TOKENS$, those of the owner before those of the player.</summary>
    protected string Expand(string text) => GameUtils.ParseValue(OwnerComponent, text);

    /// <summary>What scripts remember are texts; one that is no whole number counts as 0.</summary>
    protected static int Number(string text) => int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out var number) ? number : 0;

    protected static string Plain(long number) => number.ToString(CultureInfo.InvariantCulture);

    /// <summary>The moment of world time that an entity remembers under a key; without a key or a moment, the beginning.</summary>
    protected static long ReadMoment(Entity? entity, string key) =>
        key.Length > 0 && long.TryParse(entity?.GetValue(key), NumberStyles.Integer, CultureInfo.InvariantCulture, out var moment) ? moment : 0;

    /// <summary>Leaves the script when a behaviour stops. Played again, it leaves once.</summary>
    protected void EndWith(BehaviorComponent behavior)
    {
        behavior.onStopUpdate -= Cancel;
        behavior.onStopUpdate += Cancel;
    }
}
