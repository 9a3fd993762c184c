namespace Zelk;

/// <summary>Stands in the scene behind the screen, dressed and armed for the past that the player chooses.</summary>
public sealed class NewGameFigure : Component
{
    /// <summary>The name of the object where it stands.</summary>
    string _place = "";

    /// <summary>The screen beside it takes the right half.</summary>
    bool _aside;

    [NonSerialized]
    SceneObject? figure;

    /// <param name="record">Of somebody who is ready to go, with what they wear and hold.</param>
    public void Show(int ava, BundleHUD.Bundle past, string record = "")
    {
        Clear();
        var (place, looks) = (App.Current.Scene.Find(_place), AvaProto.Find(ava));
        if (place == null || looks == null)
            return;
        var mark = NewGameCreator.PastOf.GetValueOrDefault(past, CharacterStats.Perk.None);
        var body = Game.BodyOf(x => x == mark, AvaProto.IsWoman(looks));
        var template = ResourceManager.Load<Template>(body, ResourceManager.EXT_TEMPLATE);
        if (template == null)
            return;
        figure = template.Instantiate(place.Position, place.Rotation);
        var component = figure.Get<CharacterComponent>()!;
        if (record.Length > 0)
            component.LoadEntity(record);
        var character = component.Character;
        // There is one player, and this is not it.
        character.Caps.Set(Character.CharacterCaps.None);
        looks.GiveTo(character);
    }

    protected override void OnEnable() => ComeNear(true);

    protected override void OnDisable()
    {
        Clear();
        ComeNear(false);
    }

    void ComeNear(bool near)
    {
        var scenery = App.Current.Scene.FindFirst<MenuScenery>();
        if (scenery != null)
            scenery.ComeNear(near, _aside);
    }

    void Clear()
    {
        if (figure != null)
            figure.DestroyNow();
        figure = null;
    }
}
