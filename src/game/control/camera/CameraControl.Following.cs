using System.Numerics;

namespace Zelk;

public sealed partial class CameraControl
{
    const float ArrivedWithin = 0.01f;
    const float FollowSpeed = 4;

    /// <summary>Above the ground: the middle of a person.</summary>
    const float LookHeight = 1.5f;

    /// <summary>The player moved the camera; it follows nobody until somebody clears this.</summary>
    [NonSerialized]
    public bool _trackingDelay;

    /// <summary>The view goes where the player's character goes, until the player frees it.</summary>
    [NonSerialized]
    bool _requestSnapToPlayer = true;

    /// <summary>Still on the way to somebody who stands by now.</summary>
    [NonSerialized]
    bool _camWhileMove;

    [NonSerialized]
    bool _movingToFreePosition;

    [NonSerialized]
    Vector3 _targetPoint;

    [NonSerialized]
    Vector3 _snapPosition;

    [NonSerialized]
    CharacterComponent? _snapedCharacter;

    /// <summary>Flies there, and stays until somebody it follows moves.</summary>
    public void SetTargetPoint(Vector3 point) => (_targetPoint, _movingToFreePosition, _camWhileMove) = (point, true, false);

    public bool FollowsPlayer => _requestSnapToPlayer;

    /// <summary>Whoever it follows will be in the middle soon, but isn't yet.</summary>
    public bool IsCatchingUp => _camWhileMove;

    /// <summary>Follows somebody through a turn, whomever it follows otherwise.</summary>
    public void SetSnap(CharacterComponent cc) => _snapedCharacter = cc;

    public void ResetSnapedCharacter() => _snapedCharacter = null;

    public void RequestSnapToPlayer(bool value)
    {
        _requestSnapToPlayer = value;
        Preferences.Set(CameraFollows, value ? 1 : 0);
        if (!value)
            ResetSnapedCharacter();
    }

    public void InvalidateSnapPosition()
    {
        if (Game.World.PlayerCharacter.Exists(out var player))
            _snapPosition = PlaceOf(player);
    }

    public void SetSnapPosition(Vector3 position) => _snapPosition = position;

    /// <summary>Moves the pivot over the ground; true once it is there.</summary>
    public bool MoveToPoint(Vector3 target, bool lerp)
    {
        var pivot = Position;
        target.Y = pivot.Y;
        var distance = Vector3.Distance(pivot, target);
        if (!lerp || distance <= ArrivedWithin)
        {
            Position = target;
            return true;
        }
        Position = Maths.Toward(pivot, target, MathF.Max(1, distance) * FollowSpeed * Time.Delta);
        return false;
    }

    /// <summary>Moves the pivot to whom it belongs; true when it jumped there.</summary>
    bool Follow(PlayerControl player)
    {
        var character = player.CharacterComponent;
        var jumps = player.CameraSnap;
        if (jumps)
        {
            SnapToPlayer(character, lerp: false);
            player.CameraSnap = _movingToFreePosition = _trackingDelay = false;
            _snapedCharacter = null;
        }
        var free = _movingToFreePosition;
        if (character.HasDirectionalMove || (_requestSnapToPlayer && _snapedCharacter == null) || _worldViewMode)
        {
            if (_pressedAWSD)
                return jumps;
            if (free)
                Fly();
            else if (!_trackingDelay)
                SnapToPlayer(character, lerp: true);
        }
        else if (free)
            Fly();
        else if (_snapedCharacter != null && !_pressedAWSD && MoveToPoint(PlaceOf(_snapedCharacter), true) && !Game.World.battle.InBattle)
            _snapedCharacter = null;
        return jumps;
    }

    void Fly() => _movingToFreePosition = !MoveToPoint(_targetPoint, true);

    void SnapToPlayer(CharacterComponent player, bool lerp) => SnapToTarget(PlaceOf(player), player.IsMoving, lerp);

    void SnapToTarget(Vector3 targetPoint, bool moving, bool lerp)
    {
        if (!lerp || moving || _camWhileMove)
            _camWhileMove = !MoveToPoint(targetPoint, lerp);
    }

    /// <summary>Heads sway with every breath and step, and a camera that kept to one would too.</summary>
    static Vector3 PlaceOf(CharacterComponent character) => character.TargetPosition + new Vector3(0, LookHeight, 0);
}
