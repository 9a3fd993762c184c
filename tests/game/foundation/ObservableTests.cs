/*
 * Checks when observable values and collections call their subscribers, and two small helpers, an
 * object pool and a state machine. Callbacks write what they hear into the shared list, and the
 * test compares the whole list, so order, repeats and silence are all covered. xUnit makes a new
 * instance for each test, so the list starts empty.
 */
using Xunit;
using Zelk.Utils;

namespace Zelk.Tests;

public sealed class ObservableTests
{
    readonly List<string> heard = [];

    [Fact]
    public void Subscribers_hear_of_changes_in_order_and_may_end_each_other()
    {
        var points = new ObservableIntProperty(3);
        // Declared ahead because the first callback captures it. Subscribing does not call back at
        // once, so it is assigned before it is used.
        IDisposable? second = null;
        var first = points.Subscribe(x =>
        {
            heard.Add("a" + x);
            if (x == 5)
                second!.Dispose();
            if (x == 4)
                points.Subscribe(y => heard.Add("c" + y));
        });
        second = points.Subscribe(x => heard.Add("b" + x));
        // The call returns false here and "a" stays subscribed, as "a4" shows; the same call
        // further down returns true and "a" falls silent.
        Assert.False(points.DisposeSameSubscription(first));
        points.Set(3);
        points.Set(4);
        points.Set(5);
        Assert.True(points.DisposeSameSubscription(first));
        points.Set(6);
        // Setting 3 again is silent. "c" joins during the round for 4 and first hears 5. "b" is
        // ended by "a" in the round for 5, before its turn, and misses it.
        Assert.Equal(["a4", "b4", "a5", "c5", "c6"], heard);
    }

    [Fact]
    public void A_change_made_by_a_subscriber_loses_nobody()
    {
        var points = new ObservableIntProperty(0);
        points.Subscribe(x =>
        {
            heard.Add("a" + x);
            if (x == 1)
                points.Set(2);
        });
        points.Subscribe(x => heard.Add("b" + x)).Dispose();
        points.Subscribe(x => heard.Add("c" + x));
        points.Set(1);
        // The inner Set(2) runs a full round, a2 and c2, inside the outer one. When the outer
        // round goes on, "c" is given the present value, so it hears 2 twice and never 1.
        Assert.Equal(["a1", "a2", "c2", "c2"], heard);
    }

    [Fact]
    public void Null_always_tells_and_equal_values_do_not()
    {
        var text = new ObservableProperty<string?>(null);
        text.Subscribe(x => heard.Add(x ?? "null"));
        // Null to null is reported although nothing changed, while the second "a" is not. NaN
        // counts as equal to NaN here, so the number stays silent.
        text.Set(null);
        text.Set("a");
        text.Set("a");
        var number = new ObservableIntegralProperty<float>(float.NaN);
        number.Subscribe(x => heard.Add("n"));
        number.Set(float.NaN);
        Assert.Equal(["null", "a"], heard);
    }

    [Fact]
    public void Collections_tell_what_came_and_went()
    {
        var list = new ObservableList<string>();
        // The count in the message shows that Clear reports each item while the list still holds
        // both. RemoveAt(9) is out of range and does nothing.
        list.ItemRemoved += x => heard.Add($"-{x}{list.Count}");
        list.Add("x");
        list.Add("y");
        list.RemoveAt(9);
        list.Clear();
        var set = new ObservableSet<int>();
        set.UnionWith([1, 2]);
        set.OnItemAdded += x => heard.Add("+" + x);
        set.OnItemRemoved += x => heard.Add("-" + x);
        // From {1, 2}, the 2 is in both and goes, and the 3 is new and comes.
        set.SymmetricExceptWith([2, 3]);
        var map = new ObservableDictionary<string, int> { ["q"] = 1 };
        map.ItemAdded += (k, v) => heard.Add(k + v);
        // Assigning to an existing key raises ItemAdded even with an equal value. Removing a pair
        // needs the value to match as well, so ("q", 2) removes nothing.
        map["q"] = 1;
        Assert.False(map.Remove(new KeyValuePair<string, int>("q", 2)));
        Assert.Equal(["-x2", "-y2", "-2", "+3", "q1"], heard);
    }

    [Fact]
    public void A_pool_with_a_limit_hands_out_one_more()
    {
        // A limit of 0 still allows one object; the next Get gives null until it is released.
        var pool = new Zelk.Common.ObjectPool<object>(() => new object(), 0);
        var only = pool.Get()!;
        Assert.Null(pool.Get());
        pool.Release(only);
        Assert.Same(only, pool.Get());
        var destroyed = 0;
        // The object is handed out at this moment, and DestroyAll reaches it all the same.
        pool.DestroyAll(_ => destroyed++);
        Assert.Equal(1, destroyed);
    }

    [Fact]
    public void A_machine_leaves_before_it_enters()
    {
        State<string, int, char> Make(char kind) => new()
        {
            kind = kind,
            onStateEnter = (data, _, before) => heard.Add($"+{kind}{data}{(before == 0 ? '.' : before)}"),
            onStateExit = (data, _, next) => heard.Add($"-{kind}{data}{next}"),
        };

        var machine = new SimpleStateMachine<State<string, int, char>, string, int, char>([Make('a'), Make('b')]);
        // The second argument goes to the state being entered and the last to the one being left.
        // With no state before, the kind is 0, written as a dot.
        Assert.True(machine.SwitchState('a', "1", 0, "0"));
        Assert.True(machine.SwitchState('b', "2", 0, "1"));
        // An unknown kind returns false, but "b" has been left by then, so no state is current
        // afterwards.
        Assert.False(machine.SwitchState('z', "3", 0, "2"));
        Assert.Null(machine.GetCurrentState());
        Assert.Equal(["+a1.", "-a1b", "+b2a", "-b2z"], heard);
    }
}
