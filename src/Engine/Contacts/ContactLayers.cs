namespace Pavik.Engine;

/// <summary>Tells which object layers collide with which others; at first, all layers collide.</summary>
public static class ContactLayers
{
    public const int Count = 32;

    /// <summary>The layer mask for queries that look for colliders on all layers.</summary>
    public const int AllMask = -1;

    private static int[] CollisionMasks => Runtime.Current.ContactSystem.CollisionMasks;

    public static void AllowCollisions(int first, int second)
    {
        CollisionMasks[first] |= 1 << second;
        CollisionMasks[second] |= 1 << first;
    }

    /// <summary>Switches off all collisions, until <see cref="AllowCollisions"/> allows them again for some layers.</summary>
    public static void IgnoreAllCollisions() => Array.Clear(CollisionMasks);
}
