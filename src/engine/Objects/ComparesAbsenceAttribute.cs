namespace Zelk.Engine;

/// <summary>Marks a class whose instances can stand for nothing: only its == operator knows.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class ComparesAbsenceAttribute : Attribute;
