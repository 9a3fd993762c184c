using System.Numerics;
using Zelk.Common;

namespace Zelk;

/// <summary>Short texts over the world: what people say, and what happens to them.</summary>
public sealed class WhoopHUD : Component
{
    const int InvalidIndex = -1;
    const int MAX_TEXTS_COUNT = 32;

    readonly List<WhoopData?> mWhoops = [];

    readonly FreeArea free = new();

    Template? m_Template;

    /// <summary>Chinese letters want more room.</summary>
    Template? m_TemplateZh;

    [NonSerialized]
    ObjectPool<WhoopData>? _whoopsPool;

    [NonSerialized]
    Canvas _canvas = null!;

    /// <summary>Shows a text for some seconds. One that follows somebody takes the place of their last.</summary>
    /// <param name="pos">A place, or how far from the followed object.</param>
    /// <param name="onWhoopEnd">Hears of the text's end; at once, and of none, when there are too many.</param>
    public WhoopData? AddText(string text, Vector3 pos, SceneObject? tracking, Color textColor, bool isPopup, float popupWaitTime, Action<WhoopText?>? onWhoopEnd)
    {
        _whoopsPool ??= new(Create, MAX_TEXTS_COUNT);
        var index = FindFollowing(tracking);
        var data = index == InvalidIndex ? _whoopsPool.Get() : mWhoops[index];
        if (data is null)
        {
            onWhoopEnd?.Invoke(null);
            return null;
        }
        if (index != InvalidIndex)
            End(data);
        data.text.HasPlate = !isPopup;
        var tone = PlayerHUD.ToneOf(textColor);
        data.text.Setup(text, pos, tracking, tone, onWhoopEnd, _canvas, _canvas.Rect, Camera.Main);
        data.isPopupEnabled = isPopup;
        if (isPopup)
            data.popup.Init(data.text, tone, popupWaitTime);
        if (index == InvalidIndex)
            mWhoops.Add(data);
        return data;
    }

    /// <summary>Cuts short what somebody is saying.</summary>
    public void Silence(SceneObject who)
    {
        if (FindFollowing(who) is not InvalidIndex and var index)
            mWhoops[index]!.text.time = 0;
    }

    public void ClearAll()
    {
        // Whoever hears of an end may add a new text, which then stays.
        var ended = mWhoops.ToArray();
        mWhoops.Clear();
        foreach (var data in ended)
            if (data is not null)
                Release(data);
    }

    protected override void OnCreate() => _canvas = SceneObject.GetOrAdd<Canvas>();

    protected override void OnAfterStep()
    {
        if (mWhoops.Count == 0)
            return;
        var (camera, dt) = (Camera.Main, Time.Delta);
        if (camera != null)
        {
            free.Begin(camera);
            Game.World.HUD.GetTargetInfoPool.TakePlaces(free);
        }
        for (var i = 0; i < mWhoops.Count; i++)
        {
            if (mWhoops[i] is not { } data)
                continue;
            data.text.time -= dt;
            if (data.text.time <= 0)
            {
                mWhoops[i] = null;
                Release(data);
                continue;
            }
            data.text.Invalidate(camera, 0.5f, data.isPopupEnabled ? null : free);
            data.text.UpdateVisibility(_canvas.Rect);
            if (data.isPopupEnabled)
                data.popup.Invalidate(data.text, dt);
        }
        mWhoops.RemoveAll(static x => x is null);
    }

    protected override void OnDestroy() => ClearAll();

    int FindFollowing(SceneObject? tracking) =>
        tracking == null ? InvalidIndex : mWhoops.FindIndex(x => x is not null && x.text.GetTracking == tracking);

    void Release(WhoopData data)
    {
        _whoopsPool!.Release(data);
        End(data);
    }

    static void End(WhoopData data)
    {
        data.isPopupEnabled = false;
        data.popup.Reset();
        data.text.EndWhoop();
    }

    WhoopData Create()
    {
        var template = Localization.GetDetectLanguage() == "zh" ? m_TemplateZh : m_Template;
        var made = template == null ? new SceneObject("Whoop", SceneObject) : template.Instantiate(SceneObject);
        return new WhoopData(made.GetOrAdd<WhoopText>());
    }

    public sealed class WhoopData(WhoopText text)
    {
        public readonly WhoopText text = text;
        public readonly WhoopPopup popup = new();
        public bool isPopupEnabled;
    }
}
