namespace Zelk.Utils;

/// <summary>Passes on yes or no.</summary>
public sealed class BoolEvent : EventList<bool>;
