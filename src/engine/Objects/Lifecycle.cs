namespace Zelk.Engine;

/// <summary>Runs components' steps in their phases. A failing step is logged with its object, and the others go on.</summary>
static class Lifecycle
{
    static readonly Stack<List<Component>> Spare = new();

    /// <summary>Switches a whole subtree: first the flags, so that every step sees the new state, then the steps.</summary>
    public static void Switch(SceneObject root, bool on)
    {
        var affected = Borrow();
        Mark(root, on, affected);
        if (on)
            Activate(affected);
        else
            foreach (var component in affected)
            {
                // An earlier disable step may have switched everything on again.
                if (!component.IsActive)
                    Disable(component);
                if (!component.SceneObject.ActiveInHierarchy)
                    StopRoutines(component);
            }
        if (!on)
            TellVolumes();
        Return(affected);
    }

    public static void SwitchOn(List<SceneObject> roots)
    {
        var affected = Borrow();
        foreach (var root in roots)
            if (root.Active)
                Mark(root, true, affected);
        Activate(affected);
        Return(affected);
    }

    public static void Switch(Component component, bool on)
    {
        if (on)
            Activate(component);
        else
        {
            Disable(component);
            TellVolumes();
        }
    }

    public static void Activate(Component component)
    {
        Create(component);
        Enable(component);
    }

    /// <summary>All are created before the first is enabled, in their run order.</summary>
    public static void Activate(List<Component> components)
    {
        ComponentKind.SortByOrder(components, 0, components.Count);
        foreach (var component in components)
            Create(component);
        foreach (var component in components)
            Enable(component);
    }

    public static void Destroy(SceneObject root)
    {
        var all = Borrow();
        root.Condemn(withChildren: false);
        root.Active = false;
        root.CollectInChildren(all, inactiveToo: true);
        // Destroyed by a disable step, the rest of the subtree is still to be switched off.
        foreach (var component in all)
            if (!component.IsActive)
                Disable(component);
        // Those steps may also have brought somebody to safety. From now on nobody leaves.
        root.Condemn(withChildren: true);
        foreach (var component in all)
            if (component.SceneObject.IsGoing)
                Bury(component);
        Return(all);
        root.LeaveSiblings();
        FinishDestroy(root);
    }

    public static void Destroy(Component component)
    {
        component.State |= ComponentState.Going;
        Disable(component);
        Bury(component);
        component.SceneObject.Remove(component);
    }

    public static void Call(Component component, Hook hook)
    {
        try
        {
            switch (hook)
            {
                case Hook.Create: component.OnCreate(); break;
                case Hook.Enable: component.OnEnable(); break;
                case Hook.Start: component.OnStart(); break;
                case Hook.Step: component.OnStep(); break;
                case Hook.AfterStep: component.OnAfterStep(); break;
                case Hook.Disable: component.OnDisable(); break;
                case Hook.Destroy: component.OnDestroy(); break;
                case Hook.Quit: component.OnQuit(); break;
            }
        }
        catch (Exception e)
        {
            Log.Exception(e, component);
        }
    }

    public static void TellFocus(Component component, bool focused)
    {
        try
        {
            component.OnFocus(focused);
        }
        catch (Exception e)
        {
            Log.Exception(e, component);
        }
    }

    /// <summary>Trigger volumes say who was inside only when everything beside them has been switched off.</summary>
    static void TellVolumes()
    {
        if (App.IsRunning)
            Physics.World.Triggers.TellClosed();
    }

    static void Mark(SceneObject at, bool on, List<Component> affected)
    {
        at.ActiveInHierarchy = on;
        foreach (var component in at.Components)
            affected.Add(component);
        foreach (var child in at.Children)
            if (child.Active)
                Mark(child, on, affected);
    }

    static void Create(Component component)
    {
        if (component.IsDestroyed || !component.SceneObject.ActiveInHierarchy || component.State.HasFlag(ComponentState.Created))
            return;
        component.State |= ComponentState.Created;
        Call(component, Hook.Create);
    }

    static void Enable(Component component)
    {
        if (!component.IsActive || component.State.HasFlag(ComponentState.Running))
            return;
        component.State |= ComponentState.Running;
        Call(component, Hook.Enable);
        // The enable step may have switched the component off again.
        if (component.State.HasFlag(ComponentState.Running))
            component.SceneObject.Tree!.Steps.Add(component);
    }

    static void Disable(Component component)
    {
        if (!component.State.HasFlag(ComponentState.Running))
            return;
        component.State &= ~ComponentState.Running;
        // A disable step of the same pass may have taken the object out of the scene already.
        (component.SceneObject.Tree ?? App.Current.Scene).Steps.Remove(component);
        Call(component, Hook.Disable);
    }

    static void Bury(Component component)
    {
        if (component.IsDestroyed)
            return;
        if (component.State.HasFlag(ComponentState.Created))
        {
            // The step may ask for the same destruction again.
            component.State &= ~ComponentState.Created;
            Call(component, Hook.Destroy);
        }
        StopRoutines(component);
        component.Bury();
    }

    static void StopRoutines(Component component)
    {
        if (App.IsRunning)
            App.Current.Routines.StopAll(component);
    }

    static void FinishDestroy(SceneObject at)
    {
        for (var i = at.Children.Count - 1; i >= 0; i--)
            FinishDestroy(at.Children[i]);
        at.Tree?.Names.Remove(at);
        at.FinishDestroy();
    }

    // Steps switch other objects, so lists are nested; each level takes its own.
    static List<Component> Borrow() => Spare.TryPop(out var list) ? list : [];

    static void Return(List<Component> list)
    {
        list.Clear();
        Spare.Push(list);
    }
}
