/*
 * Finds the point and lets Put move the character there; CharacterTeleportRandomNode shares Put,
 * so a change there affects both nodes.
 */
namespace Zelk;

/// <summary>Puts somebody at a place, facing as it does.</summary>
public sealed class CharacterTeleportNode : PointNode
{
    public override void Start()
    {
        if (TryGetCharacter(out var who))
            Put(who, FindPoint(who), pointName);
    }

    /// <summary>Without a place they stay where they are.</summary>
    internal static void Put(CharacterComponent who, SceneObject? point, string name)
    {
        // Checked before anything is touched, so a missing point leaves conversation, position and
        // destination as they were; the name serves only the message.
        if (point == null)
        {
            Log.Error($"{who.Name} can't appear at '{name}', which isn't there.");
            return;
        }
        who.CloseCommunication();
        who.Teleport(point.Position, align: true, checkForObstacles: true);
        // Set after Teleport, so that the point's rotation is the one that stays.
        who.SceneObject.Rotation = point.Rotation;
        who.InvalidateDestination();
    }

    protected override void Keys(NodeKeys keys)
    {
        base.Keys(keys);
        keys.Text("pointName", ref pointName, always: true);
        keys.Flag("relative", ref relative, usual: false);
    }
}
