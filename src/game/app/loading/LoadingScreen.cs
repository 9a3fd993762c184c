namespace Zelk;

/// <summary>Covers the change from one scene to another, and stays a little longer than both.</summary>
public abstract class LoadingScreen : Component
{
    /// <summary>The share of its way at which a scene only waits to be let in.</summary>
    protected const float Ready = 0.9f;

    /// <summary>What is loaded behind it.</summary>
    protected string sceneName = "";

    protected Picture loadingFrame = null!;
    protected Label loadingText = null!;

    public abstract IEnumerator<Wait> LoadScene();

    protected override void OnStart()
    {
        Prepare();
        App.Current.Scene.KeepAcrossScenes(SceneObject);
        StartRoutine(LoadScene());
    }

    protected abstract void Prepare();

    /// <summary>The new scene does not appear before it is let in.</summary>
    protected SceneLoad Begin()
    {
        var load = Scenes.LoadInBackground(sceneName);
        load.Activate = false;
        return load;
    }

    protected IEnumerator<Wait> DestroyLater(float seconds)
    {
        yield return Wait.RealSeconds(seconds);
        SceneObject.Destroy();
    }

    protected static Sprite? FindPicture(string name) => ResourceManager.Load<Sprite>("UI/Loading/" + name, ResourceManager.EXT_TEXTURE);
}
