using Zelk.Engine;

namespace Zelk.Gallery;

/// <summary>
/// A small scene that shows one thing the engine does. A person opens it and looks; among the tests it runs
/// headless and checks by itself what a person would see happen.
/// </summary>
public abstract class GalleryScene
{
    public virtual string Name => GetType().Name.Replace("Scene", "");

    /// <summary>Frames to run before a picture is taken.</summary>
    public virtual int PictureFrames => 90;

    /// <summary>Fills the running application's empty scene.</summary>
    public abstract void Build();

    /// <summary>Runs frames, plays input and asserts.</summary>
    public virtual void Check() => App.Current.RunFrames(30);

    /// <summary>The scene is about this error.</summary>
    public virtual bool Expects(string error) => false;

    public static GalleryScene[] All() =>
    [
        .. typeof(GalleryScene).Assembly.GetTypes().Where(x => x.IsSubclassOf(typeof(GalleryScene)) && !x.IsAbstract && x.GetConstructor(Type.EmptyTypes) is not null)
            .Select(x => (GalleryScene)Activator.CreateInstance(x)!).OrderBy(x => x.Name, StringComparer.Ordinal),
    ];
}
