namespace Zelk;

/// <summary>Something on a sheet that tells what it is good for.</summary>
public interface IExplained
{
    void ShowInfo();

    void HideInfo();
}
