using System.Numerics;

namespace Zelk;

public sealed partial class CharacterComponent
{
    const float PopupGap = 0.25f;

    [NonSerialized]
    int popupFrame;

    [NonSerialized]
    int popups;

    /// <summary>Lets a text rise over the character; several of one frame come one after the other.</summary>
    public void WhoopPopup(string text, Color color, float wait, float speed)
    {
        if (popupFrame != Time.Frame)
            (popupFrame, popups) = (Time.Frame, 0);
        var small = Character.creatureProto is var body && body != null && body.creatureType == CreatureProto.CreatureType.SmallCreature;
        Game.World.HUD.Whoop(text, new Vector3(0, small ? 2 : 5, 0), SceneObject, color, wait + (popups++ * PopupGap), speed);
    }
}
