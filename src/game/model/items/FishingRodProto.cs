namespace Zelk;

/// <summary>Held like a weapon, and of use where fish bite.</summary>
public class FishingRodProto : ItemProto;
