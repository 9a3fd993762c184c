/*
 * Names the spells a level allows; Weather's draw returns one, or 0.
 */
namespace Zelk;

[Flags]
public enum WeatherModeMask
{
    Rain = 1,
    Fog = 2,
}
