namespace Zelk;

/// <summary>Says which encounters belong to which map of the world.</summary>
public sealed class EncounterSelector : Component
{
    LevelBinding[] _bindings = [];

    public EncountersProto? GetProto() =>
        Array.Find(_bindings, static x => x.LevelName.Equals(Game.World.LevelName, StringComparison.OrdinalIgnoreCase))?.Prototype.Get();

    /// <summary>All their pictures come with them, which would be felt in the middle of the road. Now the loading picture is still up.</summary>
    protected override void OnEnable() => GetProto();

    public sealed class LevelBinding
    {
        public string LevelName = "";
        public EncountersProtoRef Prototype = new();
    }
}
