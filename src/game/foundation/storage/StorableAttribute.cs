namespace Zelk;

/// <summary>
/// Marks a base class whose kinds records may name under "class". Only these can be made from a stored name.
/// </summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class StorableAttribute : Attribute;
