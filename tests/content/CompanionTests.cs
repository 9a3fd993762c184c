using Xunit;
using Zelk.Engine;
using Zelk.Engine.Tests;
using Zelk.SaveLoad;

namespace Zelk.Content.Tests;

/// <summary>The three who come along: what they carry, learn and did lasts over levels and saves, and ends with them.</summary>
public sealed class CompanionTests : IDisposable
{
    const int Slot = 5;

    readonly App app;

    public CompanionTests()
    {
        DataTypes.Add(typeof(Game).Assembly);
        app = new App(new HeadlessHost(), ProjectFolder.Content);
        Scenes.Load("MainMenu");
        Assert.True(app.RunUntil(() => Game.World is { PlayerCharacter.IsInited: true }, 5));
        World.NewGame(true);
    }

    static Game World => Game.World;

    public void Dispose() => app.Dispose();

    [Theory]
    [InlineData("Lidia", "Camp")]
    [InlineData("Havel", "LastWater")]
    [InlineData("Dog", "Camp")]
    public void A_companion_keeps_what_was_given_and_learned_until_death(string name, string home)
    {
        Go(home);
        Join(name);
        Assert.True(Who(name).Character.CharProto!.SpecTreeView.IsValid(), "has nothing to learn");
        Who(name).Character.Inventory.Add((Item)ResourceManager.Load<ItemProto>("Entities/Item/Gears", ResourceManager.EXT_ASSET)!.CreateEntity()!, false);
        Who(name).Character.GetProtoStats()!.SetSkillBonus(CharacterStats.Skill.FirstAid, 17);
        Who(name).Character.results.AddData(CharacterResults.Data.Battles, 3);

        World.PlayerCharacter!.DoDialog(Who(name).SceneObject, null);
        Assert.True(app.RunUntil(() => World.HUD.Dialog.InDialog, 5));
        app.RunFrames(30);
        World.HUD.TutorialOverlay.Hide();
        Assert.True(World.HUD.Dialog.SceneObject.FindDeep("Trade")!.ActiveInHierarchy, "there is no way to the bag");
        World.HUD.Dialog.OnBarterClick();
        app.RunFrames(30);
        Assert.True(World.HUD.Inventory.IsActive);
        Assert.Equal(name, CharacterSelectorHUD.GetCurrent().Name);
        World.HUD.TutorialOverlay.Hide();
        World.HUD.DeactivateInventory();
        app.RunFrames(10);

        Go("Landing");
        Assert.True(SaveGameLogic.SaveGame(World, Slot, false));
        Who(name).Character.Inventory.Clear();
        Assert.True(LoadGameLogic.LoadGame(World, Slot));
        app.RunFrames(5);
        Assert.True(app.RunUntil(() => !World.IsLevelLoading && World.PlayerCharacter is { IsInited: true }, 20));
        app.RunFrames(30);
        var who = Who(name);
        Assert.True(who.IsTeamMate);
        Assert.Contains(who.Character.Inventory.GetItems(), x => x.Prototype!.Name == "Gears");
        Assert.Equal((17, 3), (who.Character.GetProtoStats()!.GetSkillBonus(CharacterStats.Skill.FirstAid), (int)who.Character.results.GetData(CharacterResults.Data.Battles)));

        who.Kill(CharacterComponent.KillMode.Log | CharacterComponent.KillMode.ScriptEvent);
        app.RunFrames(30);
        Assert.True(who.CanLoot);
        Assert.DoesNotContain(World.GetAllTeamMates(), x => x.Name == name);
        Assert.False(World.notebook.HasNote("with_" + name), "the road still thinks that they come along");
        Assert.Contains(who.Character.Inventory.GetItems(), x => x.Prototype!.Name == "Gears");
    }

    [Theory]
    [InlineData("Lidia", "Camp")]
    [InlineData("Havel", "LastWater")]
    public void Who_is_left_by_the_road_is_found_at_home(string name, string home)
    {
        Go(home);
        Join(name);
        Go("Way_Halt");
        Assert.True(Who(name).IsTeamMate);
        Who(name).Character.Caps.Set(Character.CharacterCaps.None);
        Assert.True(app.RunUntil(() => app.Scene.Find(name) == null, 15), "waits where nobody comes back to");
        Go(home);
        Assert.False(Who(name).IsTeamMate);
    }

    CharacterComponent Who(string name) => app.Scene.Find(name)!.Get<CharacterComponent>()!;

    void Join(string name)
    {
        foreach (var note in (string[])["bowl_shared", "lidia_joined", "havel_joined", "with_" + name])
            World.notebook.AddNote(note);
        Who(name).Entity!.AddKeyValue("FED", $"{World.worldTime.Time}");
        Who(name).Character.Caps.Set(Character.CharacterCaps.TeamMate);
    }

    void Go(string level)
    {
        World.NextLevel(level, "EnterPoint", false, false);
        Assert.True(app.RunUntil(() => World.LevelName == level && !World.IsLevelLoading, 10));
        app.RunFrames(30);
        World.HUD.TutorialOverlay.Hide();
    }
}
