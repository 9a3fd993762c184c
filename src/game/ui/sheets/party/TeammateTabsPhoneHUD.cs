namespace Zelk;

/// <summary>A bar of nothing but tabs.</summary>
public sealed class TeammateTabsPhoneHUD : TeammateTabsBaseHUD;
