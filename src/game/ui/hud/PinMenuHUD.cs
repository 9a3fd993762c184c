namespace Zelk;

/// <summary>Asks for a code of four digits.</summary>
public sealed class PinMenuHUD : Component
{
    /// <summary>Takes the number, or -1 when the player gave up.</summary>
    public delegate void PINFunction(int pin);

    public void Show(PINFunction action)
    {
    }
}
