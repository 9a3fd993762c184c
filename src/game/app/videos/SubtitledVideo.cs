using System.Globalization;
using JSon;

namespace Zelk;

/// <summary>Shows what is said in a video while it is said.</summary>
public abstract class SubtitledVideo : Component
{
    /// <summary>Until the control shows that ends the video early.</summary>
    protected const float SkipDelay = 5;

    protected Label? text;

    /// <summary>None for a video without texts.</summary>
    [NonSerialized]
    protected List<SubtitleEntity>? subtitle;

    [NonSerialized]
    protected int subtitleIdx;

    /// <summary>The file is an object: each key is a time in seconds, each value the text from then on.</summary>
    public void PrepareSubtitles(TextAsset asset)
    {
        var lines = new List<SubtitleEntity>();
        if (JParser.Parse(asset.Text) is JObject file)
            foreach (var (key, value) in file)
            {
                if (double.TryParse(key, NumberStyles.Float, CultureInfo.InvariantCulture, out var time))
                    lines.Add(new SubtitleEntity { time = time, text = value.AsString });
                else
                    Log.Error($"The subtitles '{asset.Name}' have a line for '{key}', which is no time.");
            }
        subtitle = [.. lines.OrderBy(x => x.time)];
        subtitleIdx = 0;
    }

    public IEnumerator<Wait> ShowSkipButton(float waitTime, SceneObject button)
    {
        yield return Wait.Seconds(waitTime);
        button.SetActive(true);
    }

    /// <summary>Leaves the texts as they are where there is no such file.</summary>
    protected bool TryReadSubtitles(string path)
    {
        var found = App.Current.Assets.Has(path, typeof(TextAsset)) ? ResourceManager.Load<TextAsset>(path, ResourceManager.EXT_SCRIPT) : null;
        if (found == null)
            return false;
        PrepareSubtitles(found);
        return true;
    }

    /// <summary>One step of the display; it never leaves a line out.</summary>
    protected void ShowSubtitle(double now)
    {
        if (subtitle is not { Count: > 0 } lines || text == null)
            return;
        text.Text = lines[subtitleIdx].text;
        if (subtitleIdx < lines.Count - 1 && now >= lines[subtitleIdx + 1].time)
            subtitleIdx++;
    }

    public sealed class SubtitleEntity
    {
        public double time;
        public string text = "";
    }
}
