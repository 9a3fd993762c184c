namespace Zelk;

/// <summary>Shakes the gamepad for a while, where there is one that can, and goes on afterwards.</summary>
public sealed class InputVibrationNode : StateNode
{
    const float Strongest = 100;

    int lvalue;
    int rvalue;
    float vibrationTime;
    float timer;

    public override void Start()
    {
        timer = vibrationTime;
        Machine.Rumble(Maths.Clamp01(Math.Max(lvalue, rvalue) / Strongest), vibrationTime);
        Wait();
    }

    protected override void OnUpdate()
    {
        timer -= Time.Delta;
        if (timer < 0)
            DoneAll(false);
    }

    protected override void Keys(NodeKeys keys)
    {
        keys.Number("vibrationTime", ref vibrationTime);
        keys.Number("lvalue", ref lvalue);
        keys.Number("rvalue", ref rvalue);
    }
}
