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
        Template? template;

        public string ActiveName { get; private set; } = "";

        public void Ask(string name, SceneLoad? background)
        {
            // Whoever waits for a scene that gives way to another must not wait for ever.
            Finish(load);
            (asked, load, template) = (name, background, null);
            if (background is not null)
                App.Assets.LoadInBackground<Template>(PathOf(name), found => Arrive(background, found));
        }

        protected override void OnBegin() => App.Frame.Add(FramePhase.SceneSwitch, Switch);

        static string PathOf(string name) => "Scenes/" + name;

        static void Finish(SceneLoad? of)
        {
            if (of is not null)
                (of.Progress, of.IsDone) = (1, true);
        }

        void Arrive(SceneLoad of, Template? found)
        {
            if (of.IsDone)
                return;
            (template, of.Progress) = (found, 0.9f);
        }

        void Switch()
        {
            if (asked is null || load is { Progress: < 0.9f } or { Activate: false })
                return;
            var (name, done) = (asked, load);
            var next = done is null ? App.Assets.Load<Template>(PathOf(name)) : template;
            (asked, load, template) = (null, null, null);
            if (next == null)
                Log.Error($"There is no scene '{name}', so the present one stays.");
            else
            {
                App.Scene.Clear(survivorsToo: false);
                ActiveName = name;
                next.OpenAsScene(App.Scene);
            }
            Finish(done);
        }
    }
}
