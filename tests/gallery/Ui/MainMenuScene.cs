/*
 * Loads the main menu and walks from it into the credits and back, checking which parts are
 * visible at each step. Find and Click do the work for Check, and subclasses can use them too.
 */
using Xunit;
using Zelk.Engine;

namespace Zelk.Gallery;

/// <summary>What the program opens with: an evening in the camp, and the way into a game.</summary>
public class MainMenuScene : GalleryScene
{
    public override int PictureFrames => 240;

    protected static SceneObject Canvas => Game.World.MainMenuStorage!;

    public override void Build() => Scenes.Load("MainMenu");

    public override void Check()
    {
        App.Current.RunFrames(150);
        Assert.True(Find("NewGame").ActiveInHierarchy);
        // The button is there but hidden, and Find reaches it only because it looks at inactive
        // objects as well.
        Assert.False(Find("Continue").ActiveInHierarchy);
        Click("ShowCredits");
        Assert.Equal((true, false), (Find("Credits").Active, Find("Menu").Active));
        App.Current.RunFrames(200);
        Assert.InRange(Find("Lines").Children.Count, 3, 10);
        Click("Credits/Back");
        Assert.Equal((false, true), (Find("Credits").Active, Find("Side").ActiveInHierarchy));
    }

    protected static SceneObject Find(string path)
    {
        // Only the first name is searched for at any depth; the rest is a path below it.
        // "Credits/Back" finds Credits first, then Back under it, which tells it from any other
        // Back.
        var parts = path.Split('/', 2);
        var from = Canvas.GetAllInChildren<RectNode>(inactiveToo: true).First(x => x.SceneObject.Name == parts[0]).SceneObject;
        return parts.Length == 1 ? from : from.Find(parts[1])!;
    }

    protected static void Click(string path)
    {
        Page.Play().Click(Page.Middle(Find(path))).Run();
        App.Current.RunFrames(30);
    }
}
