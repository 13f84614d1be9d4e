namespace Pavik.Engine;

/// <summary>Two colliders that began to overlap, under the numbers that their stays had then.</summary>
internal readonly record struct NewContact(ulong Key, Collider2D First, Collider2D Second)
{
    private uint FirstStay => (uint)(Key >> 32);

    private uint SecondStay => (uint)Key;

    /// <summary>Tells both sides, unless one was switched off or changed its layer meanwhile or both belong to one body.</summary>
    public void Tell()
    {
        if (First.Stay != FirstStay || Second.Stay != SecondStay)
            return;
        var (firstBody, secondBody) = (First.Body, Second.Body);
        if (firstBody is not null && firstBody == secondBody)
            return;
        var call = First.IsTrigger || Second.IsTrigger ? ComponentCalls.TriggerEnter : ComponentCalls.SolidEnter;
        Tell(First, firstBody, call, Second);

        // The first side's calls may have ended one of the two; but one that a pool has sent out again is no longer meant.
        if ((First.Stay == 0 || First.Stay == FirstStay) && (Second.Stay == 0 || Second.Stay == SecondStay))
            Tell(Second, secondBody, call, First);
    }

    /// <summary>See <see cref="Prefetch"/>.</summary>
    public void Fetch()
    {
        First.FetchTransform();
        Second.FetchTransform();
    }

    private static void Tell(Collider2D collider, Body2D? body, ComponentCalls call, Collider2D other)
    {
        Tell(collider.SceneObject, call, other);
        if (body is not null && body.SceneObject != collider.SceneObject)
            Tell(body.SceneObject, call, other);
    }

    private static void Tell(SceneObject target, ComponentCalls call, Collider2D other)
    {
        if ((target.Calls & call) == 0)
            return;
        for (var i = 0; i < target.Components.Length; i++)
        {
            var component = target.Components[i];
            if (!component.Type.Has(call) || !component.IsRunning || component.IsDestroyed)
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
