/*
 * Keeps a marker at the player's place and heading, and can hold the map centred on it. OnEnable
 * listens for a new player and for new pictures; each new player replaces the subscriptions to
 * position and rotation. In world view the marker stands at the party's place in the world,
 * whatever position is passed in.
 */
using System.Numerics;

namespace Zelk;

/// <summary>Shows on a map where the player is and which way they look.</summary>
public sealed class MapPlayerView : Component
{
    SceneObject _playerIndicator = null!;
    MapView _map = null!;

    /// <summary>The map moves with the player, who stays in its middle.</summary>
    bool _updateMapLocation;

    [NonSerialized]
    bool _virtualWorld;

    IDisposable? _player;
    IDisposable? _position;
    IDisposable? _rotation;

    public event Action OnViewUpdated = static () => { };

    Vector2 Marker => new(_playerIndicator.LocalPosition.X, _playerIndicator.LocalPosition.Y);

    public void SetPosition(Vector3 position)
    {
        var size = _map.GetSize();
        // Without a world size ToWorldMap gives zero, which would put the marker in a corner; it
        // stays where it was instead.
        if (_virtualWorld && _map.WorldMapSize is not [> 0, > 0])
            return;
        var at = _virtualWorld ? MapPictures.ToWorldMap(_map.WorldMapSize) : MapPictures.ToMap(position);
        // The place counts from 0 to 1, the marker from the picture's middle: 0.75 of a width of
        // 1000 becomes 750 - 500 = 250.
        _playerIndicator.LocalPosition = new Vector3((at * size) - (size / 2), _playerIndicator.LocalPosition.Z);
        // The marker's offset grows with the zoom: at 250 and zoom 2 the map has to move to -500.
        if (_updateMapLocation)
            _map.SetPositionForce(-Marker * _map.Zoom);
        OnViewUpdated();
    }

    public void SetRotation(Vector3 eulers)
    {
        _playerIndicator.LocalEuler = new Vector3(0, 0, -eulers.Y);
        OnViewUpdated();
    }

    public void ResetToPlayerPlace()
    {
        if (Game.World.Player is not { } player)
            return;
        var follows = _updateMapLocation;
        // Borrowed for one update, so that the map centres even if it does not follow the player
        // otherwise.
        _updateMapLocation = true;
        SetPosition(player.Position.Value);
        SetRotation(player.Rotation.Value);
        _updateMapLocation = follows;
    }

    public void SetWorldView(bool flag)
    {
        _virtualWorld = flag;
        SetPosition(flag || Game.World.Player is not { } player ? Vector3.Zero : player.Position.Value);
        _map.Position = -Marker * _map.Zoom;
    }

    protected override void OnEnable()
    {
        _player = Game.World.PlayerObservable.Subscribe(SubscribeOnPlayer);
        // Where the marker stands depends on the picture's size.
        _map.OnUpdated.Add(ResetToPlayerPlace);
        SubscribeOnPlayer(Game.World.Player);
    }

    protected override void OnDisable()
    {
        _player?.Dispose();
        _map.OnUpdated.Remove(ResetToPlayerPlace);
        EndPlayer();
    }

    void SubscribeOnPlayer(PlayerControl? player)
    {
        EndPlayer();
        if (player is null)
            return;
        _position = player.Position.Subscribe(SetPosition);
        _rotation = player.Rotation.Subscribe(SetRotation);
        ResetToPlayerPlace();
    }

    void EndPlayer()
    {
        _position?.Dispose();
        _rotation?.Dispose();
    }
}
