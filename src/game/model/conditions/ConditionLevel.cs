/*
 * Ranks conditions from mild to severe; Condition.Update publishes the rank as 0 to 2.
 */
namespace Zelk;

public enum ConditionLevel
{
    Normal,
    Warning,
    Critical,
}
