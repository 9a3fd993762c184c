using System.Globalization;

namespace Zelk.Android;

/// <summary>Looks for the files that a phone's shop delivers beside the program. On a desktop all content comes with it.</summary>
public sealed class ObbChecker
{
    const string EnvironmentMediaMountedState = "mounted";
    const string ObbPath = "Android/obb";

    readonly Phone? phone = Machine.Phone;

    public bool HasAll => phone is null || (GetMainOBBPath() is not null && GetPatchOBBPath() is not null);

    /// <summary>The folder of those files; none while the phone's storage can't be used.</summary>
    public string? GetExpansionFilePath() =>
        phone is { StorageState: EnvironmentMediaMountedState } ? $"{phone.StorageFolder}/{ObbPath}/{phone.Package}" : null;

    public string? GetMainOBBPath() => GetOBBPackagePath(GetExpansionFilePath(), "main");

    public string? GetPatchOBBPath() => GetOBBPackagePath(GetExpansionFilePath(), "patch");

    string? GetOBBPackagePath(string? expansionFilePath, string prefix)
    {
        if (string.IsNullOrEmpty(expansionFilePath))
            return null;
        var path = string.Create(CultureInfo.InvariantCulture, $"{expansionFilePath}/{prefix}.{phone!.Version}.{phone.Package}.obb");
        return File.Exists(path) ? path : null;
    }
}
