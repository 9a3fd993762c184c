namespace Zelk;

/// <summary>Whom the player deals with: the partner of the talk, unless the screen around it says otherwise.</summary>
public sealed class NPCCharacterPanel : Component
{
    Picture _avaImage = null!;
    Label _avaName = null!;

    /// <summary>The screen sets picture and name itself.</summary>
    [NonSerialized]
    bool _shouldUseAssigned;

    public void SetNPCSprite(Sprite sprite) => _avaImage.SetSprite(sprite);

    public void SetNPCName(string name) => _avaName.Text = name;

    public void SetUseAssginedValues(bool shouldUseAssigned) => _shouldUseAssigned = shouldUseAssigned;
}
