using System.Numerics;

namespace Zelk.Gallery;

/// <summary>The street after dark, where a barrel burns beside the crates.</summary>
public sealed class NightStreetScene() : VisitScene(23, new Vector3(51, 0, 41), level: "Street");
