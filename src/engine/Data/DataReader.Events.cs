/*
 * Reads a list of calls into an event list, one binding per item. Fill sets the binding's plain
 * fields, while "on" and "with" are handled here. The target has to be known first, because the
 * method found on it decides the type of the argument. A call with a mistake is reported and still
 * stored.
 */
namespace Zelk.Engine;

sealed partial class DataReader
{
    object ReadEvents(Type type, DataNode node, string field, object? old)
    {
        // An existing list is used further, so the file's calls are added behind those it already
        // has.
        var events = (EventListBase)(old ?? Activator.CreateInstance(type)!);
        if (node.Kind != DataKind.List)
            return Expected(node, field, "a list of calls { \"on\": \"#id\", \"call\": \"Method\" }");
        foreach (var item in node.Items)
        {
            var binding = new EventBinding();
            Fill(binding, item, "on", "with");
            var target = item["on"] is { } on ? links?.Resolve(typeof(SceneObject), on.Text) as SceneObject : links?.Resolve(typeof(SceneObject), "#.") as SceneObject;
            if (target is null)
                File.Report(item, field, $"the call's \"on\" must be {links?.Explain(typeof(SceneObject), item["on"]?.Text ?? "")}");
            binding.Target = target;
            binding.HasArgument = item["with"] is not null;
            // Without a target there is no method to look up, and the problem is already reported.
            if (target is not null)
                ReadArgument(binding, events.HasValue, item, field);
            events.Stored.Add(binding);
        }
        return events;
    }

    /// <summary>The argument becomes what the method takes: a number, a text, an asset, an object of the file.</summary>
    void ReadArgument(EventBinding binding, bool hasValue, DataNode item, string field)
    {
        if (!binding.TryFind(hasValue, out var type))
            File.Report(item, field, binding.Explain());
        else if (item["with"] is { } with && type is null)
            File.Report(with, field, $"'{binding.Call}' takes nothing, so leave out the \"with\"");
        else if (item["with"] is { } value && Read(type!, value, field, null) is var argument && !ReferenceEquals(argument, Wrong))
            binding.Argument = argument;
    }
}
