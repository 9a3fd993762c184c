using System.Diagnostics.CodeAnalysis;

namespace Zelk.Engine;

/// <summary>The one test for references typed as an interface or as object, which miss the overloaded operator.</summary>
public static class Absence
{
    public static bool Alive([NotNullWhen(true)] object? x) => x is EngineObject o ? !o.IsDestroyed : x is not null;
}
