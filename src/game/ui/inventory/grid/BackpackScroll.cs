namespace Zelk;

/// <summary>The scroll view of a grid of items.</summary>
public sealed class BackpackScroll : ScrollView;
