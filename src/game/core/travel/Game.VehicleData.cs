/*
 * Holds the state of the party's vehicle and carries it to and from the JSON of a saved game.
 * PartyVehicle creates it with a proto and a location, then changes fuel, distance and parking in
 * place. Both methods must use the same keys, or a value is lost on loading.
 */
using JSon;

namespace Zelk;

public sealed partial class Game
{
    public sealed class VehicleData
    {
        public string worldmapId = "";

        /// <summary>The level where it is parked.</summary>
        public string location = "";

        /// <summary>
        /// While true, PartyVehicle.RemoveIfElsewhere clears the parked object even from the level
        /// that location names; Eject sets it back to false.
        /// </summary>
        public bool drive;

        /// <summary>The player knows where it stands, since the map doesn't show it.</summary>
        public bool isPlaceTold;

        public string proto = "";
        public float fuel;
        public float speed = 4;
        public Inventory Inventory = new(null);
        /// <summary>
        /// Fuel burnt per unit of distance in PartyVehicle.Moved: 80 units cost 1, so a full 55
        /// lasts 4400.
        /// </summary>
        public float fuelConsumption = 0.0125f;
        public float maxFuel = 55;
        public float distance;

        public void Serialize(JNode node)
        {
            node["drive"].AsBool = drive;
            node["proto"] = proto;
            node["fuel"].AsFloat = fuel;
            node["speed"].AsFloat = speed;
            node["location"] = location;
            Inventory.Serialize(node["inventory"].AsArray!);
            node["fuelConsumption"].AsFloat = fuelConsumption;
            node["maxFuel"].AsFloat = maxFuel;
            node["distance"].AsFloat = distance;
            if (isPlaceTold)
                node["placeTold"].AsBool = true;
        }

        /// <summary>What is missing reads as nothing, not as it is at first.</summary>
        public void Deserialize(JNode node)
        {
            drive = node["drive"].AsBool;
            proto = node["proto"].AsString;
            fuel = node["fuel"].AsFloat;
            speed = node["speed"].AsFloat;
            location = node["location"].AsString;
            // Emptied first, so that nothing held before loading stays beside what the save lists.
            Inventory.Clear();
            Inventory.Deserialize(node["inventory"]);
            fuelConsumption = node["fuelConsumption"].AsFloat;
            maxFuel = node["maxFuel"].AsFloat;
            distance = node["distance"].AsFloat;
            isPlaceTold = node.BoolOr("placeTold", false);
        }
    }
}
