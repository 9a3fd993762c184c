using System.Diagnostics.CodeAnalysis;

namespace Zelk.Engine;

/// <summary>Destroyed objects equal null without being it, so patterns miss them: these tests don't.</summary>
public static class Absence
{
    /// <summary>Is it there? Then <paramref name="found"/> is it, under a name of its own.</summary>
    public static bool Exists<T>([NotNullWhen(true)] this T? x, [NotNullWhen(true)] out T? found) where T : EngineObject
    {
        found = x;
        return x != null;
    }

    /// <summary>For references typed as an interface or as object, which miss the overloaded operator.</summary>
    public static bool Alive([NotNullWhen(true)] object? x) => x is EngineObject o ? !o.IsDestroyed : x is not null;
}
