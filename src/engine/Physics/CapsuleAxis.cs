/*
 * Names the object's own axis along which a capsule lies.
 */
namespace Zelk.Engine;

public enum CapsuleAxis
{
    X,
    Y,
    Z,
}
