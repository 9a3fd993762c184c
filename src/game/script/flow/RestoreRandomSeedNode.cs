/*
 * Seeds Rand with the number that the player holds under the key; without a player or that key,
 * nothing changes.
 */
using System.Globalization;

namespace Zelk;

/// <summary>Lets chance repeat itself from a seed that the player's character remembers.</summary>
public sealed class RestoreRandomSeedNode : StateNode
{
    string key = "";

    public override void Start()
    {
        if (PlayerEntity is not { } player || !player.HasKey(key))
            return;
        // The invariant culture keeps parsing independent of the machine's settings. A value that
        // is no int is only logged, and Rand keeps its state.
        if (int.TryParse(player.GetValue(key), NumberStyles.Integer, CultureInfo.InvariantCulture, out var seed))
            Rand.Seed(seed);
        else
            Log.Info($"'{player.GetValue(key)}' is no seed: {Place}.");
    }

    protected override void Keys(NodeKeys keys) => keys.Text("key", ref key, always: true);
}
