using System.Numerics;

namespace Zelk;

/// <summary>
/// On a machine that never showed one, the first window would stop the game for a fifth of a second. So one that is full
/// of things appears behind the first loading picture, whole and then as windows are on their way in.
/// </summary>
static class WindowRehearsal
{
    /// <summary>The loading picture's canvas has 100.</summary>
    const int BelowPicture = 99;

    static bool isOver;

    public static IEnumerator<Wait> Run()
    {
        if (isOver)
            yield break;
        isOver = true;
        yield return Wait.NextFrame;
        if (!ResourceManager.Load<Template>("UI/Samples/Inventory", ResourceManager.EXT_TEMPLATE).Exists(out var sample))
            yield break;
        var stage = new SceneObject("WindowRehearsal");
        stage.Add<Canvas>().Order = BelowPicture;
        var window = sample.Instantiate(stage);
        yield return Wait.NextFrame;
        stage.Add<UiGroup>().Alpha = 0.5f;
        window.LocalScale = new Vector3(0.97f);
        yield return Wait.NextFrame;
        stage.Destroy();
    }
}
