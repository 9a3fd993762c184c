namespace Zelk.Engine;

public sealed partial class UiSystem
{
    public PointerEvent? LastEvent(int pointer) => null;
    void ReadInput() { }
}
