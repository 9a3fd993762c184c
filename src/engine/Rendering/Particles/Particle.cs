/*
 * Holds one particle's state, with place and velocity in world space.
 */
using System.Numerics;

namespace Zelk.Engine;

struct Particle
{
    public Vector3 Place;
    public Vector3 Velocity;
    public float Age;
    public float Life;
    public float Seed;
}
