namespace Zelk;

/// <summary>Marks who rests on the rest page.</summary>
public sealed class PdaAlarmCharacterView : Component;
