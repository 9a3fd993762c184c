namespace Zelk.Engine;

/// <summary>What is wrong in a data file, where, and what would have been right.</summary>
public readonly record struct DataProblem(string File, int Line, string Field, string Message)
{
    public override string ToString() => $"{File}({Line}): {(Field.Length > 0 ? $"field '{Field}': " : "")}{Message}";
}
