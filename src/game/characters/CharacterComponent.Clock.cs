namespace Zelk;

public sealed partial class CharacterComponent
{
    readonly List<Effect> pass = [];

    /// <summary>A step of the world clock, in seconds.</summary>
    public void GameUpdate(float delta)
    {
        var effects = Character.Effects;
        if (effects.Count > 0 && !Character.InDead)
        {
            // An effect may kill or start a script, and both may clear the list.
            pass.Clear();
            pass.AddRange(effects);
            for (var i = 0; i < pass.Count; i++)
                if (effects.Contains(pass[i]))
                    pass[i].Apply(this, null);
            pass.Clear();
        }
        Character.RemoveFinishedEffects();
        Character.Tick(delta);
    }

    /// <summary>Starts an effect, if chance and sex allow it.</summary>
    public void BeginEffect(EffectProto? proto, CharacterComponent? initiator)
    {
        if (proto == null || (proto._chance > 0 && Rand.Range(0, 100) >= proto._chance))
            return;
        var effect = new Effect(proto);
        if (!effect.Begin(this, initiator))
            return;
        Character.RemoveFirstEffectIfNotAloneSame(effect);
        if (IsPlayerOrTeammate && CounterOf(proto) is { } counter)
            Character.results.AddData(counter, 1);
    }

    static CharacterResults.Data? CounterOf(EffectProto proto) => proto.Name.ToLowerInvariant() switch
    {
        "ciggy" => CharacterResults.Data.Ciggy,
        "ganja_ciggy" => CharacterResults.Data.Ganja,
        "sex" => CharacterResults.Data.Sex,
        "beetroot" => CharacterResults.Data.Svekla,
        _ => null,
    };
}
