namespace Zelk;

/// <summary>Goes on when the vehicle has run dry.</summary>
public sealed class OnVehicleVehicleFuelFinishedNode : EventNode
{
    protected override void Listen(GameEvents events) => events.onVehicleFuelFinished += Happened;

    protected override void Ignore(GameEvents events) => events.onVehicleFuelFinished -= Happened;
}
