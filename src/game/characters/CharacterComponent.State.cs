using System.Numerics;

namespace Zelk;

public sealed partial class CharacterComponent
{
    const float ViewRange = 50;

    /// <summary>Others may walk after this character; the player's own party does so as long as a script allows it.</summary>
    [NonSerialized]
    public bool _canFollowThis = true;

    /// <summary>Takes part in a dialog.</summary>
    [NonSerialized]
    public bool InDialog;

    /// <summary>Held in place while the player is asked something.</summary>
    [NonSerialized]
    public bool InWaiting;

    public CharacterSkeleton? Skeleton => _skeleton;

    /// <summary>What the camera looks at.</summary>
    public SceneObject? CameraTarget => _skeleton == null ? null : _skeleton.CameraLink;

    /// <summary>Works at something that others must not be bothered with.</summary>
    public bool IsSpecialOrderActive => _action is LockpickAction or ProcessTargetAction;

    /// <summary>Near enough to where the camera looks for the player to care.</summary>
    internal bool IsInView => Game.World.cameraControl.Exists(out var camera)
        && Vector3.DistanceSquared(camera.GetLookAtPostion(), Position) < ViewRange * ViewRange;

    /// <summary>Beside the character, where texts about it rise.</summary>
    public Vector3 GetWhoopPosition => new(0.3f, (IsSmallCreature ? 3 : 6) + (_targetInfo == null ? 0 : 1), 0);

    public bool CanFollowThis
    {
        get => _canFollowThis;
        set => _canFollowThis = value;
    }

    /// <summary>A script closes the loot screen.</summary>
    [field: NonSerialized]
    public bool CloseBackpackByScript { get; set; }

    public bool InBattle => Character._inBattle;

    public bool IsMale => Character.creatureProto.Exists(out var body) && body.IsMale;

    public bool IsSmallCreature => Character.creatureProto.Exists(out var body) && body.creatureType == CreatureProto.CreatureType.SmallCreature;

    public bool HasHallucinating => Character.Hallucinating is { Level: not ConditionLevel.Normal };

    /// <summary>How hard the character is to hit.</summary>
    public int DodgeClass => Character.Stats.ArmorClass
        + (!InBattle ? Character.Stats.ActionPoints : Game.World.battle.IsOwnTurn(this) ? Character.AP : 0);

    public bool HasKnownName => IsTeamMate || Character.HasKey(GameConstants.KEY_SHOWNAME) || Character.HasKey(GameConstants.KEY_SHOW_ALIAS_NAME);

    public string GetKnownName() => HasKnownName ? GetShortName() : "";

    /// <summary>Some part of the body is within a distance of the point, given squared.</summary>
    public bool IsInDistance(Vector3 point, float distance2)
    {
        if (!_isInited)
            return false;
        var nearest = _collider == null ? Position : Vector3.Clamp(point, _collider.Bounds.Min, _collider.Bounds.Max);
        return Vector3.DistanceSquared(nearest, point) <= distance2;
    }

    /// <summary>Runs the script in a text for an object.</summary>
    public void PlayState(TextAsset? script, SceneObject go) => Game.World.PlayState(script, go);

    public void ResetStun(bool outBattle)
    {
        Character.StunLeft = 0;
        if (!outBattle)
            return;
        Character._inBattle = false;
        Motions.ForgetBattle();
        Motions.PoseForBattle(0);
    }

    /// <summary>Whole cells between two places, whatever their heights.</summary>
    public static uint GetTargetDistance(Vector3 a, Vector3 b) => (uint)Distances.CellsTo(a, b);

    public uint GetTargetDistance(Vector3 point) => GetTargetDistance(point, Position);

    public static bool GetDiceBool() => Dice.GetDiceBool();

    /// <summary>True in so many of so many cases.</summary>
    public static bool GetDiceBool(int min, int max) => Dice.GetDiceBool(min, max);
}
