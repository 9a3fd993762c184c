namespace Zelk.Engine;

/// <summary>What game code asks of a phone's system. The game runs on desktops, so tests make phones up.</summary>
public sealed class Phone
{
    public int ApiLevel { get; init; } = 30;

    public string Package { get; init; } = "vessaro";

    public int Version { get; init; } = 1;

    /// <summary>"mounted" when it can be used.</summary>
    public string StorageState { get; set; } = "mounted";

    public string StorageFolder { get; init; } = "";

    /// <summary>Names of what the player allows.</summary>
    public HashSet<string> Permissions { get; } = [];

    /// <summary>The player said no and may be asked again.</summary>
    public bool WantsReason { get; set; }

    /// <summary>What the system was asked for: permissions by their names, or its page of settings.</summary>
    public List<string> Asked { get; } = [];

    public void AskPermission(string name) => Asked.Add(name);

    public void OpenSettings() => Asked.Add("settings");
}
