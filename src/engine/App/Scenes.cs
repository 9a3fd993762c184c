namespace Zelk.Engine;

/// <summary>Loads scenes by name from "Scenes/"; each is a template whose children become the scene's roots.</summary>
public static class Scenes
{
    public static string ActiveName => App.Current.Get<Loader>().ActiveName;

    /// <summary>Takes effect after the running frame; the code after this call still runs.</summary>
    public static void Load(string name) => App.Current.Get<Loader>().Ask(name, null);

    /// <summary>Loads in the background. Progress stops at 0.9 until <see cref="SceneLoad.Activate"/> is set.</summary>
    public static SceneLoad LoadInBackground(string name)
    {
        var load = new SceneLoad();
        App.Current.Get<Loader>().Ask(name, load);
        return load;
    }

    internal sealed class Loader : Service
    {
        string? asked;
        SceneLoad? load;

        public string ActiveName { get; private set; } = "";

        public void Ask(string name, SceneLoad? background) => (asked, load) = (name, background);

        protected override void OnBegin() => App.Frame.Add(FramePhase.SceneSwitch, Switch);

        void Switch()
        {
            if (asked is null)
                return;
            if (load is { Activate: false })
            {
                load.Progress = 0.9f;
                return;
            }
            var (name, done) = (asked, load);
            (asked, load) = (null, null);
            App.Scene.Clear(survivorsToo: false);
            ActiveName = name;
            var template = App.Assets.Load<Template>("Scenes/" + name);
            if (template == null)
                Log.Error($"There is no scene '{name}'.");
            else
                template.OpenAsScene(App.Scene);
            if (done is not null)
                (done.Progress, done.IsDone) = (1, true);
        }
    }
}
