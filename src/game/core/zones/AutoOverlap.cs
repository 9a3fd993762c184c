using GroundType = Zelk.CreatureProto.SoundsData.GroundType;

namespace Zelk;

/// <summary>
/// The inside of a building. Its shell, which is all that lies below this object, vanishes while somebody of the
/// party is in there; only its shadow stays.
/// </summary>
public sealed class AutoOverlap : CharactersZone
{
    /// <summary>While the building is closed, nobody can point at what is inside.</summary>
    public bool _overlapInsideObjects = true;

    /// <summary>Kept for levels that name it: what is inside throws no shadow then, whatever this says.</summary>
    public bool _disableShadowsWhenOutside = true;

    /// <summary>What steps sound like in here; the default leaves that to the level.</summary>
    public GroundType _groundType;

    Light?[] _lightsInSide = [];
    Renderer?[] _renderersInSide = [];
    Particles?[] _particlesInSide = [];
    Renderer?[] _allRenderersInSide = [];

    [NonSerialized]
    readonly HashSet<MeshRenderer> _shadowCastersInternal = [];

    /// <summary>Those that belong to a room of their own.</summary>
    [NonSerialized]
    readonly HashSet<MeshRenderer> _skipRenderers = [];

    [NonSerialized]
    ShadowMode[] _defaultModes = [];

    [NonSerialized]
    Collider? _roof;

    public bool OverlapInsideObjects => _overlapInsideObjects && !IsAnyBodyHome;

    public void SetLightInside(Light?[] lights) => _lightsInSide = lights;

    public void SetRenderersInside(Renderer?[] renderers) => _renderersInSide = renderers;

    public void SetAllRenderersInside(Renderer?[] renderers) => _allRenderersInSide = renderers;

    public void SetParticlesInside(Particles?[] particles) => _particlesInSide = particles;

    public void UpdateVisible(CharacterComponent cc, bool show) => SetObjectsMode(show);

    public void SetObjectsMode(bool visible)
    {
        foreach (var light in _lightsInSide)
            if (light != null)
                light.PerPixel = visible;
        foreach (var renderer in _renderersInSide)
            if (renderer != null)
                renderer.Enabled = visible;
        foreach (var shell in _shadowCastersInternal)
            if (shell != null)
                shell.Shadows = visible ? ShadowMode.Only : ShadowMode.On;
        foreach (var particles in _particlesInSide)
            if (particles != null)
                particles.Emitting = visible;
        for (var i = 0; i < _defaultModes.Length; i++)
            if (_allRenderersInSide[i] is MeshRenderer inside && inside != null)
                SetShadows(inside, _defaultModes[i], visible);
    }

    protected override void OnStart()
    {
        _shadowCastersInternal.UnionWith(SceneObject.GetAllInChildren<MeshRenderer>(true));
        _defaultModes = Array.ConvertAll(_allRenderersInSide, static x => x == null ? ShadowMode.On : x.Shadows);
        foreach (var renderer in _allRenderersInSide)
            if (renderer is MeshRenderer inside && inside != null && inside.SceneObject.GetInParents<AutoOverlap>().Exists(out var room) && room != this)
                _skipRenderers.Add(inside);
        SetObjectsMode(false);
    }

    protected override void OnEnable()
    {
        filter = Filter.OnlyPlayerOrTeammate;
        _roof = Get<Collider>();
        if (_roof != null)
            Game.World.Weather.AddRoof(_roof);
        base.OnEnable();
    }

    protected override void OnDisable()
    {
        if (_roof != null)
            Game.World.Weather.RemoveRoof(_roof);
        base.OnDisable();
    }

    protected override void OnDestroy() => _shadowCastersInternal.Clear();

    protected override void OnCharacterEnter(CharacterComponent cc)
    {
        SetObjectsMode(true);
        if (_groundType != GroundType.Default)
            cc.BeginGroundType(Id, _groundType);
    }

    protected override void OnCharacterExit(CharacterComponent cc)
    {
        SetObjectsMode(IsAnyBodyHome);
        if (_groundType != GroundType.Default)
            cc.EndGroundType(Id);
    }

    void SetShadows(MeshRenderer inside, ShadowMode authored, bool visible)
    {
        var wanted = visible ? ShadowMode.On : ShadowMode.Off;
        if (!inside.Enabled || inside.Shadows == wanted || _shadowCastersInternal.Contains(inside) || _skipRenderers.Contains(inside))
            return;
        inside.Shadows = visible || authored == ShadowMode.Only ? authored : ShadowMode.Off;
    }
}
