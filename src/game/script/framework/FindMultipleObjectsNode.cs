namespace Zelk;

/// <summary>A step that acts on an object or, named $TEAM$, on the player and the whole party.</summary>
public class FindMultipleObjectsNode : StateNode
{
    public string keyName = "";

    /// <summary>Adds to what the list already holds.</summary>
    public void GetObjects(List<SceneObject> found)
    {
        var name = keyName.StartsWith('$') ? Expand(keyName) : keyName;
        if (keyName.StartsWith('$') && GameUtils.IsTeam(name))
        {
            foreach (var character in App.Current.Scene.FindAll<CharacterComponent>())
                if (character.IsPlayer || character.IsTeamMate)
                    found.Add(character.SceneObject);
            return;
        }
        var target = keyName.Length == 0 ? gameObject : FindNamed(name);
        if (target != null)
            found.Add(target);
    }

    protected override void Keys(NodeKeys keys) => keys.Text("objectName", ref keyName);
}
