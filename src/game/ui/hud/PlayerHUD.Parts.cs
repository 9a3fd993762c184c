using System.Diagnostics.CodeAnalysis;

namespace Zelk;

public sealed partial class PlayerHUD
{
    /// <summary>An interface without a template is whole too, only nothing of it is seen.</summary>
    void AddMissing()
    {
        Part(ref m_Canvas);
        Part(ref Log);
        Part(ref Board);
        Window(ref Inventory);
        Part(ref Dialog);
        Part(ref Barter);
        Window(ref moveItem);
        Window(ref itemMenu);
        Window(ref itemInfo);
        Part(ref pinMenu);
        Part(ref ContextMenu);
        Window(ref m_BombTimer);
        Part(ref m_Memo);
        Part(ref m_CharStats);
        Part(ref _infoMessage);
        Part(ref m_Whoop);
        Part(ref _canvasesSwitcher);
        Part(ref _targetInfoPool);
        Part(ref m_LoadingSplash);
        Part(ref m_LoadingSplashPicture);
        Part(ref m_LoadingSplashText);
        Part(ref m_LoadingSplashCenterText);
        Part(ref m_MsgBox);
        if (m_Menu == null)
            m_Menu = new SceneObject("Menu", SceneObject);
    }

    /// <summary>What the template links, or a plain one that works unseen.</summary>
    T Part<T>([NotNull] ref T? part) where T : Component, new()
    {
        if (part == null)
            part = new SceneObject(typeof(T).Name, SceneObject).Add<T>();
        return part;
    }

    /// <summary>Stays closed, so that it misses nothing either.</summary>
    void Window<T>([NotNull] ref T? window) where T : Component, new()
    {
        if (window != null)
            return;
        var closed = new SceneObject(typeof(T).Name, SceneObject);
        closed.SetActive(false);
        window = closed.Add<T>();
    }
}
