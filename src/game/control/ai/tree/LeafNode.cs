using System.Diagnostics.CodeAnalysis;
using System.Globalization;

namespace Zelk;

/// <summary>
/// Something that a character does or finds out. Leaves tell each other in keys of its entity what they found: people by
/// the names of their objects, cells as "x,y".
/// </summary>
public abstract class LeafNode : BehaviorStateNode
{
    /// <summary>Nobody can't do anything.</summary>
    public sealed override BehaviourResult Tick() => TryGetCharacter(gameObject, out var who) ? Act(who) : BehaviourResult.Fail;

    protected abstract BehaviourResult Act(CharacterComponent who);

    protected static BehaviourResult Answer(bool success) => success ? BehaviourResult.Success : BehaviourResult.Fail;

    protected static void Remember(CharacterComponent who, string key, Node cell) =>
        who.Character.AddKeyValue(key, string.Create(CultureInfo.InvariantCulture, $"{cell.x},{cell.y}"));

    protected bool TryFindCell(string reference, [NotNullWhen(true)] out Node? cell)
    {
        cell = null;
        var parts = Expand(reference).Split(',');
        return parts.Length > 1 && Pathfinder.Instance.Exists(out var grid)
            && int.TryParse(parts[0], CultureInfo.InvariantCulture, out var x) && int.TryParse(parts[1], CultureInfo.InvariantCulture, out var y)
            && (cell = grid.FindNodeByCell(x, y)) is not null;
    }
}
