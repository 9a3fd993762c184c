/*
 * Names the window's modes; Screen stores their numbers, which must therefore stay.
 */
namespace Zelk.Engine;

public enum ScreenMode
{
    ExclusiveFullScreen = 0,
    FullScreenWindow = 1,
    Maximized = 2,
    Windowed = 3,
}
