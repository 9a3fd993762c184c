namespace Zelk.Engine;

/// <summary>Told of every key that is let go, wherever the pointer and the selection are: for hot keys of controls.</summary>
public interface IKeyRelease
{
    void OnKeyRelease(KeyCode key);
}
