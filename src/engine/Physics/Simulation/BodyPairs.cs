using Jitter2.Collision;
using Jitter2.Collision.Shapes;

namespace Zelk.Engine;

/// <summary>Which simulated bodies collide: not the limbs of one figure with each other, nor layers that ignore each other.</summary>
sealed class BodyPairs : IBroadPhaseFilter
{
    public bool Filter(IDynamicTreeProxy proxyA, IDynamicTreeProxy proxyB)
    {
        if (proxyA is not RigidBodyShape { RigidBody.Tag: FallingBody a } || proxyB is not RigidBodyShape { RigidBody.Tag: FallingBody b })
            return true;
        return !ReferenceEquals(a.Trunk, b.Trunk)
            && !App.Current.Get<PhysicsWorld>().Ignores(a.Body.SceneObject.Layer, b.Body.SceneObject.Layer);
    }
}
