/*
 * Checks how assets are found, decoded, cached and dropped again. Tests write small JSON or text
 * files through TestApp, load them by path without the extension, and compare object identity, the
 * files decoded and the problems reported. Background work takes two steps: decoding may run
 * ahead, while callbacks come when the test runs a frame. The nested classes are the types that
 * the files name.
 */
using System.Numerics;
using System.Text;
using Xunit;

namespace Zelk.Engine.Tests;

public sealed class AssetTests : IDisposable
{
    readonly TestApp test = new();

    public void Dispose() => test.Dispose();

    [Fact]
    public void Assets_may_refer_to_each_other_in_a_circle_and_a_template_not_to_itself()
    {
        test.Write("Egg.asset", """{ "type": "Animal", "next": "Hen", "inner": { "type": "Animal", "name": "Yolk", "legs": 1 } }""");
        test.Write("Hen.asset", """{ "type": "Animal", "next": "Egg", "legs": 2 }""");
        var egg = test.App.Assets.Load<Animal>("Egg")!;
        // Egg leads to Hen and Hen back to Egg, so the inner reference has to give the very object
        // that is still being filled, not a second one.
        Assert.Same(egg, egg.Next!.Next);
        Assert.Equal(("Yolk", 2), (egg.Inner!.Name, egg.Next.Legs));
        Assert.Empty(test.Problems);
        test.Write("Box.template", """{ "name": "Box", "children": [ { "template": "Box" } ] }""");
        // A template inside itself can't be built to the end. The load still returns the outer
        // template and reports the circle as an error.
        Assert.Equal("Box", test.App.Assets.Load<Template>("Box")!.Name);
        Assert.Contains(test.Errors, x => x.Contains("contains itself"));
    }

    [Fact]
    public void Texts_and_pictures_are_kept_for_the_way_back_and_read_anew_after_long_travels()
    {
        test.Write("Hen.asset", """{ "type": "Animal" }""");
        foreach (var path in (string[])["Near", "Far"])
            test.Write(path + ".txt", path);
        var read = new List<string>();
        test.App.Assets.Decoding += read.Add;
        Visit("Far", "Hen");
        Visit("Near");
        Visit("Near", "Far", "Hen");
        // The third visit reads nothing: Far was last used two visits ago and is still kept.
        Assert.Equal(["Far.txt", "Hen.asset", "Near.txt"], read);
        read.Clear();
        Visit("Near");
        Visit("Near");
        // Far has now been unused for the two visits to Near, and this visit's own ageing makes
        // three, one more than keptPlaces allows. It is decoded again, while Near, used each time,
        // is not.
        Visit("Near", "Far", "Hen");
        // Whoever wrote into an animal meets it again.
        Assert.Equal(["Far.txt"], read);

        // By itself, so that nothing refers to an asset afterwards.
        [System.Runtime.CompilerServices.MethodImpl(System.Runtime.CompilerServices.MethodImplOptions.NoInlining)]
        void Visit(params string[] wanted)
        {
            // Ageing and dropping come before loading, so what this visit wants doesn't count as
            // used until after the clean-up.
            test.App.Assets.GrowOld(keptPlaces: 2);
            test.App.Assets.DropUnused();
            foreach (var path in wanted)
                Assert.NotNull(test.App.Assets.Load<EngineObject>(path));
        }
    }

    [Fact]
    public void A_background_load_calls_back_once_in_a_later_frame_whatever_the_callback_does()
    {
        test.Write("Hen.asset", """{ "type": "Animal" }""");
        var calls = new List<string>();
        // This callback is registered first and throws; the one after it must be called all the
        // same.
        test.App.Assets.LoadInBackground<Animal>("Hen", _ => throw new InvalidOperationException("as asked"));
        test.App.Assets.LoadInBackground<Animal>("Hen", found =>
        {
            calls.Add(found!.Name);
            // A load asked for within a callback waits for a later frame too, which is why "none"
            // is still absent after the first one. A missing asset calls back with null.
            test.App.Assets.LoadInBackground<Animal>("None", none => calls.Add(none == null ? "none" : "some"));
        });
        Assert.Empty(calls);
        test.App.RunFrames(1);
        Assert.Equal(["Hen"], calls);
        test.App.RunFrames(3);
        Assert.Equal(["Hen", "none"], calls);
    }

    [Fact]
    public void What_was_decoded_ahead_is_the_same_and_tells_the_same_mistakes()
    {
        test.Write("Hen.asset", """{ "type": "Animal", "legs": 2 }""");
        test.Write("Ox.asset", """{ "type": "Animal", "legs": "x" }""");
        // A missing file and an unknown extension are in the list on purpose: decoding ahead has
        // to pass over them without adding a problem.
        test.App.Assets.DecodeAhead(["Hen.asset", "Ox.asset", "None.asset", "Hen.unknown"]);
        var hen = test.App.Assets.Load<Animal>("Hen")!;
        Assert.Equal(("Hen", 2), (hen.Name, hen.Legs));
        Assert.Same(hen, test.App.Assets.Load<Animal>("Hen"));
        test.App.Assets.Load<Animal>("Ox");
        // Ox is decoded ahead and loaded afterwards, but its wrong legs are reported once, not
        // twice.
        Assert.Equal("Ox.asset", Assert.Single(test.Problems).File);
        Assert.Null(test.App.Assets.Load<Animal>("None"));
    }

    [Fact]
    public void Templates_are_decoded_ahead_with_all_that_they_are_made_of()
    {
        // Yard needs Barn, Barn needs Door and Yard again, and Lost doesn't exist. Following these
        // links must end despite the circle, and decode each template once though Yard is asked
        // for twice.
        test.Write("Yard.template", """{ "children": [ { "name": "Barn", "template": "Barn" }, { "template": "Lost" } ] }""");
        test.Write("Barn.template", """{ "children": [ { "name": "Door", "template": "Door" }, { "template": "Yard" } ] }""");
        test.Write("Door.template", """{ "position": [0, 2, 0] }""");
        // Another kind of asset under the same name doesn't count as the template.
        test.Write("Door.asset", """{ "type": "Animal" }""");
        test.App.Assets.Load<Animal>("Door");
        var decoded = new System.Collections.Concurrent.ConcurrentQueue<string>();
        var done = false;
        test.App.Assets.DecodeAhead(["Yard.template", "Yard.template"], (name, _) => decoded.Enqueue(name), () => done = true);
        // Decoding goes on while this thread waits, hence the concurrent queue. The closing
        // callback is looked at only after a frame has run.
        SpinWait.SpinUntil(() => decoded.Count == 3);
        test.App.RunFrames(1);
        Assert.True(done);
        // Sorted, because the order in which the templates are finished isn't part of the promise.
        Assert.Equal(["Barn.template", "Door.template", "Yard.template"], decoded.Order());
        Assert.Equal(2, test.App.Assets.Load<Template>("Door")!.Root.LocalPosition.Y);
    }

    [Fact]
    public void A_folder_is_searched_for_one_class_without_making_the_others()
    {
        test.Write("Zoo/Hen.asset", """{ "type": "Animal" }""");
        test.Write("Zoo/Inner/Cage.asset", """{ "type": "Cage" }""");
        Assert.Equal("Hen", Assert.Single(test.App.Assets.LoadAll<Animal>("Zoo")).Name);
        // Made is static and counts for the whole process, so this holds only as long as no other
        // test loads a Cage before.
        Assert.Equal(0, Cage.Made);
        Assert.Equal(["Hen", "Cage"], test.App.Assets.LoadAll<DataAsset>("Zoo").Select(x => x.Name));
        // The wrong class gives null, and the count below shows that no second Cage was made for
        // it.
        Assert.Null(test.App.Assets.Load<Animal>("Zoo/Inner/Cage"));
        Assert.Equal(1, Cage.Made);
    }

    [Fact]
    public void A_wrong_value_leaves_its_field_as_it_was()
    {
        test.Write("Odd.template", """{ "active": 1, "position": "x", "rotation": [1], "scale": true, "layer": "Waterr", "Probe": { "number": "x" } }""");
        var root = test.App.Assets.Load<Template>("Odd")!.Root;
        // One problem for each wrong value: active, position, rotation, scale, layer and the
        // probe's number. A mistake doesn't stop the reading of the fields after it.
        Assert.Equal(6, test.Problems.Count);
        Assert.Equal((true, Quaternion.Identity, Vector3.One), (root.Active, root.LocalRotation, root.LocalScale));
    }

    [Fact]
    public void Records_are_read_by_their_fields_names()
    {
        // Here vectors and quaternions are objects with x, y, z and w instead of arrays, and
        // boneName finds the property BoneName. An unknown field is reported while the rest is
        // still read.
        var text = """{ "bones": [ { "boneName": "Hips", "at": { "x": 1, "y": 2.5, "z": -3 }, "turn": { "x": 0, "y": 1, "z": 0, "w": 0 } } ], "unknown": 1 }""";
        var file = DataFile.Parse("Doll", Encoding.UTF8.GetBytes(text));
        var bone = Assert.Single(file.As<Doll>()!.Bones);
        Assert.Equal(("Hips", new Vector3(1, 2.5f, -3), new Quaternion(0, 1, 0, 0)), (bone.BoneName, bone.At, bone.Turn));
        Assert.Equal("unknown", Assert.Single(file.Problems).Field);
    }

    public sealed class Animal : DataAsset
    {
        public int Legs { get; set; }

        public Animal? Next { get; set; }

        public Animal? Inner { get; set; }
    }

    public sealed class Cage : DataAsset
    {
        public Cage() => Made++;

        public static int Made { get; private set; }
    }

    sealed class Doll
    {
        public List<Bone> Bones { get; set; } = [];

        public sealed class Bone
        {
            public string BoneName { get; set; } = "";

            public Vector3 At { get; set; }

            public Quaternion Turn { get; set; }
        }
    }
}
