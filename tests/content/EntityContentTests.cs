/*
 * Checks the game's content against its code: prototypes, their templates, weapon sounds and
 * texts. Each test registers the data types of the game's assembly, starts an app without a
 * display on the content folder and loads prototypes by folder. Most checks collect the offenders
 * into a list and compare it with an empty one, so that a failure names them together.
 */
using System.Text.RegularExpressions;
using JSon;
using Xunit;
using Zelk.Engine;
using Zelk.Engine.Tests;

namespace Zelk.Content.Tests;

public sealed partial class EntityContentTests
{
    [Theory]
    [InlineData("Item")]
    [InlineData("Weapon")]
    [InlineData("Ammo")]
    [InlineData("Consumable")]
    [InlineData("Memo")]
    [InlineData("Uniform")]
    [InlineData("Explosive")]
    [InlineData("Chest")]
    [InlineData("Door")]
    [InlineData("Interactive")]
    [InlineData("Creature")]
    public void Every_prototype_makes_an_entity_and_has_something_to_show_it(string kind)
    {
        DataTypes.Add(typeof(Game).Assembly);
        using var app = new App(new HeadlessHost(), ProjectFolder.Content);
        var world = new SceneObject("Game").Add<Game>();
        var prototypes = ResourceManager.LoadAll<EntityProto>($"Entities/{kind}/", ResourceManager.EXT_ASSET);
        // A wrong or empty folder would let the loop below pass without checking anything, so one
        // known prototype has to be there.
        Assert.Contains(prototypes, x => x.Name == "Fallback");
        foreach (var proto in prototypes)
        {
            var entity = proto.CreateEntity()!;
            // A clone must keep the concrete type of its entity and not fall back to a base type.
            Assert.Equal(entity.GetType(), Entity.Clone(entity)?.GetType());
            // Weapons without a model have nothing to show, so only their entity and its clone are
            // checked.
            if (proto is WeaponProto { HasModel: false })
                continue;
            var shown = app.Assets.Load<Template>(proto.TemplatePath);
            Assert.True(shown != null, $"{proto.TemplatePath} has no template");
            var component = shown!.Instantiate().Get<EntityComponent>();
            Assert.True(component != null, $"{proto.TemplatePath}: its template shows no entity");
            component!.SetEntity(entity);
        }
        // Runs a few frames with all the entities in place, so that trouble in their updates comes
        // out too.
        app.RunFrames(3);
        Assert.True(world == Game.World);
    }

    [Fact]
    public void Every_way_of_attacking_is_heard()
    {
        DataTypes.Add(typeof(Game).Assembly);
        using var app = new App(new HeadlessHost(), ProjectFolder.Content);
        ShotMode[] attacks = [ShotMode.Single, ShotMode.Aimed, ShotMode.Burst];
        var weapons = ResourceManager.LoadAll<WeaponProto>("Entities/Weapon/", ResourceManager.EXT_ASSET).Where(x => x.Name != "Fallback");
        // A mode that costs no action points counts as absent. Any other needs at least one sound
        // that can be loaded, or it is listed as weapon and mode.
        Assert.Equal([], weapons.SelectMany(x => attacks.Select(x.GetMode).Where(mode => mode.AP > 0 && !mode.Sounds.Any(y => y.Get() != null)).Select(mode => $"{x.Name}: {mode.ModeType}")));
    }

    [Fact]
    public void Everything_has_its_texts_in_English_and_Russian()
    {
        DataTypes.Add(typeof(Game).Assembly);
        using var app = new App(new HeadlessHost(), ProjectFolder.Content);
        var keys = new List<string>();
        // Only characters need a .bio; for the rest .short is simply added a second time, which
        // keeps the expression uniform.
        foreach (var proto in ResourceManager.LoadAll<EntityProto>("Entities/", ResourceManager.EXT_ASSET))
            keys.AddRange(((string[])[".short", ".full", ".fail", proto is CharacterProto ? ".bio" : ".short"]).Select(x => proto.m_Localization + x));
        Localization.Setup("en", true);
        Assert.Equal([], keys.Where(x => !Localization.HasKey(x)));
        // The repeated .short keys have to be removed first, because ToDictionary throws on a
        // duplicate.
        var english = keys.Distinct().ToDictionary(x => x, Localization.Localize);
        Localization.Setup("ru", true);
        // A Russian text equal to the English one is taken as untranslated.
        Assert.Empty(english.Where(x => Localization.Localize(x.Key) == x.Value).Select(x => $"{x.Key} is '{x.Value}' in Russian too"));
    }

    [Theory]
    [InlineData("en")]
    [InlineData("ru")]
    public void What_the_game_says_has_its_text(string language)
    {
        DataTypes.Add(typeof(Game).Assembly);
        using var app = new App(new HeadlessHost(), ProjectFolder.Content);
        Localization.Setup(language, true);
        // Skip(1) leaves out the first perk value, for which no texts are demanded.
        var keys = Enum.GetValues<CharacterStats.Perk>().Skip(1).SelectMany(x => new[] { $"perks.{x}", $"perks.{x}_info" }).ToList();
        keys.AddRange(ResourceManager.LoadAll<CharacterProto>("Entities/Character/", ResourceManager.EXT_ASSET).Select(x => $"character.{x.Name}.full"));
        keys.AddRange(ResourceManager.LoadAll<CreatureProto>("Entities/Creature/", ResourceManager.EXT_ASSET).Select(x => $"statistics.kills.type_{x.StatisticsID}"));
        keys.AddRange(CharacterStats.StatToModifyTypeBinding.Values.Select(LocalizationBindings.GetModifierKey));
        // Keys are also gathered from the string literals in the game's sources, so a new message
        // is covered without being listed here. Group 1 is the key without its quotes.
        foreach (var file in Directory.EnumerateFiles(Path.Combine(ProjectFolder.Path, "src/game"), "*.cs", SearchOption.AllDirectories))
            keys.AddRange(MessageKey().Matches(File.ReadAllText(file)).Select(x => x.Groups[1].Value));
        // Guards against a moved source folder or a pattern that matches nothing, either of which
        // would leave too little to check.
        Assert.True(keys.Count > 220, $"only {keys.Count} texts");
        // Some are said in several ways, which are numbered, and some have a title.
        Assert.DoesNotContain(keys, x => !Localization.HasKey(x) && !Localization.HasKey(x + "1") && !(Localization.HasKey(x + ".title") && Localization.HasKey(x + ".text")));
        // A memo's note is JSON whose text goes through translation; if "notes." is still in the
        // result, a key was left unresolved.
        foreach (var memo in ResourceManager.LoadAll<MemoProto>("Entities/Memo/", ResourceManager.EXT_ASSET))
            if (memo.note.Get().Exists(out var note))
                Assert.DoesNotContain("notes.", Localization.Translate(JNode.Parse(note.Text)!["text"].AsString), StringComparison.Ordinal);
    }

    // A key that something is added to is not a whole one.
    [GeneratedRegex(@"""((?:notification|condition|popups|playerinfo|datatime|craft)\.[a-z0-9_.]+)""(?! \+)")]
    private static partial Regex MessageKey();
}
