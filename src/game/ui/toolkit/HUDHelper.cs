namespace Zelk;

public static class HUDHelper
{
    /// <summary>Shows somebody's portrait. The player's also decides how the player looks in the world.</summary>
    public static void AssignAvaImage(Picture avaImage, CharacterComponent character)
    {
        if (character.IsPlayer)
        {
            avaImage.Sprite = AvaProto.FindPicture(Game.World.PlayerAva, character.HasPerk);
            WearLooks(character, AvaProto.Find(Game.World.PlayerAva));
            return;
        }
        avaImage.Sprite = FindPortrait(character.SceneObject.Name, character.Character.CharProto);
    }

    /// <summary>One of their own, else the face they have in talks.</summary>
    public static Sprite? FindPortrait(string name, CharacterProto? proto)
    {
        var own = $"{AvaProto.AvaFolder}_{name.ToLowerInvariant()}";
        if (App.Current.Assets.Has(own, typeof(Sprite)))
            return ResourceManager.Load<Sprite>(own, ResourceManager.EXT_TEXTURE);
        return proto != null && proto.Icon.IsValid() ? proto.Icon.Get() : ResourceManager.Load<Sprite>("UI/Icons/person", ResourceManager.EXT_TEXTURE);
    }

    static void WearLooks(CharacterComponent player, AvaProto? looks)
    {
        var character = player.Character;
        // Dressing somebody anew is costly, and screens ask for portraits whenever they open.
        if (looks == null || (character._hairColor, character._hair, character._beard) == (looks.hairColor, looks.hair, looks.beard))
            return;
        (character._hairColor, character._hair, character._beard) = (looks.hairColor, looks.hair, looks.beard);
        player.InitAppearance();
    }
}
