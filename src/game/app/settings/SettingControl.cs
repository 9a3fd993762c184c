namespace Zelk;

/// <summary>One setting on the screen of settings. A change holds at once and is stored when the screen closes.</summary>
public abstract class SettingControl : Component
{
    [NonSerialized]
    bool _needSave;

    /// <summary>Takes over what the widget shows.</summary>
    public virtual void Apply()
    {
    }

    public virtual void Save()
    {
    }

    /// <summary>Brings back what was stored.</summary>
    public virtual void Load()
    {
    }

    public void Dirty() => _needSave = true;

    public void DoSave()
    {
        if (!_needSave)
            return;
        Save();
        _needSave = false;
    }

    public void DoLoad() => Load();

    /// <summary>The camera stores all that is set of it at once.</summary>
    protected static void SaveCamera()
    {
        if (Game.World.cameraControl.Exists(out var camera))
            camera.SavePrefs();
    }
}
