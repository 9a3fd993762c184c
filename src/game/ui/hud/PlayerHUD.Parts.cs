using System.Diagnostics.CodeAnalysis;

namespace Zelk;

public sealed partial class PlayerHUD
{
    /// <summary>An interface without a template is whole too, only nothing of it is seen.</summary>
    void AddMissing()
    {
        Add(ref m_Canvas);
        Add(ref Log);
        Add(ref Inventory);
        Add(ref Dialog);
        Add(ref Barter);
        Add(ref moveItem);
        Add(ref pinMenu);
        Add(ref m_BombTimer);
        Add(ref m_Memo);
        Add(ref m_Whoop);
        Add(ref _canvasesSwitcher);
        Add(ref _targetInfoPool);
        Add(ref m_LoadingSplash);
        Add(ref m_LoadingSplashPicture);
        Add(ref m_LoadingSplashText);
        Add(ref m_LoadingSplashCenterText);
        if (m_Menu == null)
            m_Menu = new SceneObject("Menu", SceneObject);
    }

    void Add<T>([NotNull] ref T? part) where T : Component
    {
        if (part == null)
            part = new SceneObject(typeof(T).Name, SceneObject).Add<T>();
    }
}
