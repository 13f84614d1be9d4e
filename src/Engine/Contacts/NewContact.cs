namespace Pavik.Engine;

/// <summary>Two colliders that began to overlap. The key holds the <see cref="Collider2D.ActivationId"/> that each had then.</summary>
internal readonly record struct NewContact(ulong Key, Collider2D First, Collider2D Second)
{
    private uint FirstActivationId => (uint)(Key >> 32);

    private uint SecondActivationId => (uint)Key;

    /// <summary>
    /// Reports the contact to the components of both colliders, unless one of them was switched off or has changed its layer since,
    /// or both belong to the same body.
    /// </summary>
    public void NotifyColliders()
    {
        if (First.ActivationId != FirstActivationId || Second.ActivationId != SecondActivationId)
            return;
        var (firstBody, secondBody) = (First.Body, Second.Body);
        if (firstBody is not null && firstBody == secondBody)
            return;
        var call = First.IsTrigger || Second.IsTrigger ? ComponentCalls.TriggerEnter : ComponentCalls.SolidEnter;
        NotifyColliderAndBody(First, firstBody, call, Second);

        // Components of the second collider are told even if those of the first one have just switched off one of the two colliders,
        // but not if a pool has reused that collider since.
        if ((First.ActivationId == 0 || First.ActivationId == FirstActivationId) && (Second.ActivationId == 0 || Second.ActivationId == SecondActivationId))
            NotifyColliderAndBody(Second, secondBody, call, First);
    }

    /// <summary>Asks for the memory of both colliders in advance, see <see cref="Prefetch"/>.</summary>
    public void PrefetchTransforms()
    {
        First.PrefetchTransform();
        Second.PrefetchTransform();
    }

    private static void NotifyColliderAndBody(Collider2D collider, Body2D? body, ComponentCalls call, Collider2D other)
    {
        NotifyComponents(collider.SceneObject, call, other);
        if (body is not null && body.SceneObject != collider.SceneObject)
            NotifyComponents(body.SceneObject, call, other);
    }

    private static void NotifyComponents(SceneObject target, ComponentCalls call, Collider2D other)
    {
        if ((target.OverriddenCalls & call) == 0)
            return;
        for (var i = 0; i < target.Components.Length; i++)
        {
            var component = target.Components[i];
            if (!component.Type.Overrides(call) || !component.IsRunning || component.IsDestroyed)
                continue;
            try
            {
                if (call == ComponentCalls.TriggerEnter)
                    component.OnTriggerEnter(other);
                else
                    component.OnSolidEnter(other);
            }
            catch (Exception failure)
            {
                Log.Exception(failure, component.ToString());
            }
        }
    }
}
