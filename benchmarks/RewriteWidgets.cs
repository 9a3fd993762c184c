/*
 * Fills a canvas with ten lists of 30 labels and times a frame that writes unchanged values
 * against one that changes them all. Both go through Write and run a frame, so layout work that
 * follows a change is part of the time.
 */
using Zelk.Engine;

namespace Zelk.Benchmarks;

/// <summary>Screens write all their values in every frame, though few of them change.</summary>
sealed class RewriteWidgets : Benchmark
{
    const int Lists = 10;
    const int Lines = 30;

    public override string Says => "rewriting equal texts, colours and sizes of 300 widgets in a frame, to changing them";

    public override double Limit => 0.1;

    public override double Run()
    {
        using var app = new App(new HeadlessHost(), AppContext.BaseDirectory);
        var root = new SceneObject("Hud");
        root.Add<Canvas>();
        var labels = new List<Label>();
        for (var i = 0; i < Lists; i++)
        {
            var list = new SceneObject("List", root);
            list.Add<Column>();
            list.Add<ContentFit>();
            for (var j = 0; j < Lines; j++)
                labels.Add(new SceneObject("Line", list).Add<Label>());
        }
        // Only Changing moves this on, so Equal repeats what was written last. Equal writes state
        // 0, Changing makes it 1, and the next Equal writes 1 again; the very first Equal does
        // change the new labels, but Measure.Ratio doesn't time it.
        var turn = 0;
        return Measure.Ratio(Equal, Changing);

        void Equal() => Write(turn % 2);

        void Changing() => Write(++turn % 2);

        void Write(int state)
        {
            foreach (var label in labels)
            {
                label.Text = state == 0 ? "Hit points 46/58" : "Hit points 45/58";
                label.Color = state == 0 ? Color.White : Color.Black;
                label.FontSize = state == 0 ? 16 : 18;
            }
            app.RunFrames(1);
        }
    }
}
