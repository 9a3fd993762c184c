namespace Zelk.Engine;

/// <summary>Finds the objects that a template's links ("#door", "#door/Lid") mean.</summary>
interface IDataLinks
{
    EngineObject? Resolve(Type type, string link);

    /// <summary>What would have been right.</summary>
    string Explain(Type type, string link);
}
