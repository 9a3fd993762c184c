/*
 * Sets the active state of components' objects and calls SetActive just where the state differs.
 */
namespace Zelk.Utils;

public static class SceneObjectHelpers
{
    /// <summary>Switches the component's object, if it exists and stands otherwise.</summary>
    public static void ChangeActivationState(Component? component, bool shouldActivate)
    {
        if (component != null && component.SceneObject.Active != shouldActivate)
            component.SceneObject.SetActive(shouldActivate);
    }

    public static void ChangeActivationState(Component?[]? components, bool shouldActivate)
    {
        if (components is null)
            return;
        // Empty places in the array are passed over by the null test of the single call.
        foreach (var component in components)
            ChangeActivationState(component, shouldActivate);
    }
}
