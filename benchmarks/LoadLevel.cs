/*
 * Compares two ways of filling a level: reading its entities from a save, and instantiating the
 * same templates at the same positions. The level is saved once beforehand, and then Load and
 * Place take turns, each clearing the level's entities first, so the clearing counts in both
 * times.
 */
using System.Numerics;
using Zelk.Engine;
using Zelk.SaveLoad;
using Zelk.Tests;

namespace Zelk.Benchmarks;

sealed class LoadLevel : Benchmark
{
    public override string Says => "time to load the entities of the same level, to putting bare copies of their templates into the scene";

    public override double Limit => 4;

    public override double Run()
    {
        DataTypes.Add(typeof(Localization).Assembly);
        using var level = new BigLevel();
        SaveGameLogic.SaveGame(level.Game, 1, false);
        // Collected into an array before the first Clear, because the entities it reads from are
        // destroyed there.
        var templates = Entities().Select(x => (Model: x.Entity!.Prototype!.Template!, x.Position)).ToArray();
        return Measure.Ratio(Load, Place);

        void Load()
        {
            Clear();
            level.Game.LoadItems(SaveGameLogic.GetProgressPath("Big.dat"), "");
        }

        void Place()
        {
            Clear();
            foreach (var (model, position) in templates)
                model.Instantiate(position, Quaternion.Identity);
            // Colliders are sorted in when somebody asks for them, as the game does while it loads.
            Physics.Ray(new Ray(default, Vector3.UnitY), out _);
        }

        static void Clear()
        {
            foreach (var component in Entities())
                component.SceneObject.DestroyNow();
        }

        // Only entities whose mask is exactly Level are copied and cleared; others stay through
        // all rounds.
        static IEnumerable<EntityComponent> Entities() => Game.GetAllEntities().Where(x => x.GetMask() == EntityComponent.SaveMask.Level);
    }
}
