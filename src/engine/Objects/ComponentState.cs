/*
 * Records a component's progress as bits that combine: Created with Running gives 3.
 */
namespace Zelk.Engine;

[Flags]
enum ComponentState
{
    None = 0,
    Created = 1,
    Running = 2,
    WaitsForStart = 4,
    Started = 8,

    /// <summary>Being destroyed.</summary>
    Going = 16,
}
