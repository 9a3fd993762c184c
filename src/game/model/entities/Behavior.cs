using JSon;

namespace Zelk;

/// <summary>An entity that acts by a script: a character or an object that does something when used.</summary>
public class Behavior : Entity
{
    /// <summary>The script's name; none leaves the entity without one.</summary>
    public string? BehaviorID { get; set; }

    public string BehaviorPath => "Entities/Behavior/" + BehaviorID;

    public override void Serialize(JNode node)
    {
        if (BehaviorID is not null)
            node["behavior"] = BehaviorID;
        base.Serialize(node);
    }

    public override void Deserialize(JNode node)
    {
        if (node["behavior"] != null)
            BehaviorID = node["behavior"].AsString;
        base.Deserialize(node);
    }
}
