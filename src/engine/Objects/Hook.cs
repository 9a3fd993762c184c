/*
 * Names the step that Lifecycle.Call runs on a component, logging what it throws.
 */
namespace Zelk.Engine;

enum Hook
{
    Create,
    Enable,
    Start,
    Step,
    AfterStep,
    Disable,
    Destroy,
    Quit,
}
