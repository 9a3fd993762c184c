/*
 * Records the life of a component for tests to read. The overridden steps go through Note, which
 * adds the object's name and the step to one static list and can throw on request; Take and
 * TakeText keep what they were given.
 */
using Zelk.Engine;

namespace Zelk.Engine.Tests;

/// <summary>Writes down which of its steps run, and when.</summary>
public class Probe : Component
{
    public static List<string> Calls { get; } = [];

    /// <summary>
    /// Names the step that shall fail as Note spells it, such as "step" or "after".
    /// </summary>
    public string Throws { get; set; } = "";

    public SceneObject? Link { get; set; }

    public int Number { get; set; }

    /// <summary>
    /// The prefix tells which method was called: "int 3" from Take, "text 3" from TakeText.
    /// </summary>
    public string? LastArgument { get; private set; }

    public void Take(int value) => LastArgument = "int " + value;

    public void TakeText(string value) => LastArgument = "text " + value;

    protected override void OnCreate() => Note("create");

    protected override void OnEnable() => Note("enable");

    protected override void OnStart() => Note("start");

    protected override void OnStep() => Note("step");

    protected override void OnAfterStep() => Note("after");

    protected override void OnDisable() => Note("disable");

    protected override void OnDestroy() => Note("destroy");

    void Note(string call)
    {
        // Added before the throw, so a step that fails is on the list too.
        Calls.Add($"{Name}.{call}");
        if (Throws == call)
            throw new InvalidOperationException("as asked");
    }
}

/// <summary>
/// Writes to the same static list as Probe, so the order between the two can be read from it.
/// </summary>
[RunOrder(-10)]
public sealed class EarlyProbe : Probe;
