using System.Diagnostics.CodeAnalysis;

namespace JSon;

/// <summary>Asks a record for a child as scene objects are asked: a missing one equals null without being it.</summary>
public static class JAbsence
{
    public static bool Exists([NotNullWhen(true)] this JNode? x, [NotNullWhen(true)] out JNode? found)
    {
        found = x;
        return x != null;
    }
}
