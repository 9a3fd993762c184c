/*
 * Turns the player's scanner on with the held item's radius while the world map is closed, and
 * otherwise off with radius 0.
 */
namespace Zelk;

/// <summary>Lets the scanner sweep while it is in the hand that acts.</summary>
public sealed class ScannerMobile : Component
{
    ScannerProto _scanner = null!;

    public bool HasScanner => Holds(_scanner);

    public void Invalidate() => Switch(_scanner);

    internal static bool Holds(ScannerProto? scanner) =>
        scanner != null && Game.World.PlayerCharacter.Exists(out var player) && player.Character.HasItemInHand(scanner);

    internal static void Switch(ScannerProto? scanner)
    {
        // True only if scanner is not null, which the radius below relies on.
        var on = Holds(scanner) && !StatusWords.InWorldView;
        Game.World.Player?.Selection.SetScanner(on, on ? scanner!.Radius : 0);
    }
}
