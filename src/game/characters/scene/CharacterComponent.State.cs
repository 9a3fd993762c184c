using System.Numerics;

namespace Zelk;

public sealed partial class CharacterComponent
{
    const float NoCustomSpeed = -1;

    /// <summary>Others may walk after this character; the player's own party does so as long as a script allows it.</summary>
    [NonSerialized]
    public bool _canFollowThis = true;

    /// <summary>Takes part in a dialog.</summary>
    [NonSerialized]
    public bool InDialog;

    /// <summary>Held in place while the player is asked something.</summary>
    [NonSerialized]
    public bool InWaiting;

    /// <summary>Steps are free: it has just joined a battle, or steps back to the middle of its own cell.</summary>
    [NonSerialized]
    public bool ToBattle;

    [NonSerialized]
    public float _moveMultiplier = 1;

    /// <summary>A speed that scripts and animations impose, as a share of the wanted one.</summary>
    [NonSerialized]
    public float _customSpeed = NoCustomSpeed;

    [NonSerialized]
    Quaternion _destinationOrientation = Quaternion.Identity;

    readonly AnimTurnHelper _turnHelper = new();

    public Animator? Animation => _animation;

    public CharacterSkeleton? Skeleton => _skeleton;

    /// <summary>What the camera looks at.</summary>
    public SceneObject? CameraTarget => _skeleton == null ? null : _skeleton.CameraLink;

    public float MoveSpeed => _moveSpeed;

    public List<Node> Path => _path;

    public bool HasPath => _path.Count > 0;

    /// <summary>Stands about and may be asked to do something; false until it has its place in the level.</summary>
    public bool InIdleState => _spawn && _animation != null && !_waitAnimation && _animation.CurrentState().Name == "Idle"
        && !_animation.IsInTransition() && !_animation.IsInTransition(1);

    /// <summary>No movement plays that has to be waited for.</summary>
    public bool IsIdle => _animation != null && !_waitAnimation && !_animation.IsInTransition()
        && _animation.CurrentState() is var state && (state.Name == "Idle" || state.Tag == "Idle");

    /// <summary>Works at something that others must not be bothered with.</summary>
    public bool IsSpecialOrderActive => _action is LockpickAction or ProcessTargetAction;

    /// <summary>Beside the character, where texts about it rise.</summary>
    public Vector3 GetWhoopPosition => new(0.3f, (IsSmallCreature ? 3 : 6) + (_targetInfo == null ? 0 : 1), 0);

    /// <summary>Every walk is a run if it may be.</summary>
    [field: NonSerialized]
    public bool ForceRun { get; set; }

    public bool CanFollowThis
    {
        get => _canFollowThis;
        set => _canFollowThis = value;
    }

    /// <summary>A script closes the loot screen.</summary>
    [field: NonSerialized]
    public bool CloseBackpackByScript { get; set; }

    /// <summary>Where the character turns to.</summary>
    public Quaternion DestinationOrientation
    {
        get => _destinationOrientation;
        set
        {
            _destinationOrientation = value;
            _turnHelper.SetForceRotation();
        }
    }

    public bool InBattle => Character._inBattle;

    public bool IsMale => Character.creatureProto is var body && body != null && body.IsMale;

    public bool IsSmallCreature => Character.creatureProto is var body && body != null && body.creatureType == CreatureProto.CreatureType.SmallCreature;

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

    public void ResetStun(bool outBattle)
    {
        Character.StunLeft = 0;
        if (!outBattle)
            return;
        _animInBattle = Character._inBattle = false;
        _toBattleTimer = 0;
    }

    public void setCustomSpeed(float speed) => _customSpeed = speed;

    public void SetupMoveMultiplier(float value) => _moveMultiplier = value;

    public void ResetCustomSpeed() => _customSpeed = NoCustomSpeed;

    public void SetRotationCurves(Curve? curve90, Curve? curve180) => _turnHelper.SetCurves(curve90, curve180);

    /// <summary>Whole cells between two places, whatever their heights.</summary>
    public static uint GetTargetDistance(Vector3 a, Vector3 b) => (uint)Distances.CellsTo(a, b);

    public uint GetTargetDistance(Vector3 point) => GetTargetDistance(point, Position);

    public static bool GetDiceBool() => Dice.GetDiceBool();

    /// <summary>True in so many of so many cases.</summary>
    public static bool GetDiceBool(int min, int max) => Dice.GetDiceBool(min, max);
}
