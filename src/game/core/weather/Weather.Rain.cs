/*
 * Spawns and removes the rain effect, keeps it over the spot the camera looks at and times the
 * lightning. UpdateTime calls EnableRain in every frame, and Rain after it only while it rains.
 * Roofs register at any time; their place in the list is also their blocker slot in each particle
 * system.
 */
using System.Numerics;

namespace Zelk;

public sealed partial class Weather
{
    const int maxRoofTriggers = Particles.MostBlockers;

    /// <summary>Seconds of rain between two flashes.</summary>
    static readonly float _lightingShowMin = 100;
    static readonly float _lightingShowMax = 800;
    static readonly float _lightingLifeTime = 10;

    readonly List<Collider> _roofColliderList = [];

    Template? _rain;
    Template? _ligthing;

    [NonSerialized]
    SceneObject? _rainInstance;

    /// <summary>Found once: they are asked for in every frame.</summary>
    [NonSerialized]
    Particles[] drops = [];

    /// <summary>
    /// Runs down only while it rains, so a dry spell pauses it.
    /// </summary>
    [NonSerialized]
    float _lightingShowTime = 100;

    static Vector3 LookedAt => Game.World.cameraControl.Exists(out var camera) ? camera.GetLookAtPostion() : default;

    /// <summary>Keeps the rain out from below a collider.</summary>
    public void AddRoof(Collider collider)
    {
        if (!_roofColliderList.Contains(collider))
            _roofColliderList.Add(collider);
    }

    public void RemoveRoof(Collider collider)
    {
        var at = _roofColliderList.IndexOf(collider);
        if (at < 0)
            return;
        // The slot must be emptied while the index still fits. Removal moves later roofs down one
        // place, and the next UpdateRainCollider writes their slots again.
        foreach (var each in drops)
            each.SetBlocker(at, null);
        _roofColliderList.RemoveAt(at);
    }

    public void EnableRain(bool value)
    {
        // Repeated calls with the same value do nothing, as the instance itself tells whether rain
        // is on.
        if (value && _rainInstance == null && _rain != null)
        {
            _rainInstance = _rain.Instantiate(SceneObject);
            drops = [.. _rainInstance.GetAllInChildren<Particles>(true)];
        }
        else if (!value && _rainInstance != null)
        {
            _rainInstance.Destroy();
            (_rainInstance, drops) = (null, []);
        }
    }

    /// <summary>It rains where the camera looks, and the nearest roofs count.</summary>
    public void UpdateRainCollider()
    {
        var middle = LookedAt;
        // Squared distances sort the same as real ones. Nearest come first because only the first
        // maxRoofTriggers get a slot; slots left over are set to null.
        _roofColliderList.Sort((a, b) => Vector3.DistanceSquared(a.Position, middle).CompareTo(Vector3.DistanceSquared(b.Position, middle)));
        foreach (var each in drops)
        {
            for (var slot = 0; slot < maxRoofTriggers; slot++)
                each.SetBlocker(slot, slot < _roofColliderList.Count ? _roofColliderList[slot] : null);
            // Center is an offset from the emitter: looking at X 120 with the emitter at 100 gives
            // 20. Its height stays.
            each.Center = new Vector3(middle.X - each.Position.X, each.Center.Y, middle.Z - each.Position.Z);
        }
    }

    void Rain()
    {
        UpdateRainCollider();
        _lightingShowTime -= Time.Delta;
        if (_lightingShowTime >= 0)
            return;
        _lightingShowTime = Rand.ForShow.Range(_lightingShowMin, _lightingShowMax);
        if (_ligthing != null)
            _ligthing.Instantiate(LookedAt, Quaternion.Identity).Add<AutoDestroy>()._waitTime = _lightingLifeTime;
    }
}
