namespace Pavik.Engine;

/// <summary>Tells which object layers collide with which others; at first, all layers collide.</summary>
public static class ContactLayers
{
    public const int Count = 32;

    /// <summary>The layer mask for queries that look for colliders on all layers.</summary>
    public const int All = -1;

    private static int[] Masks => Runtime.Current.Contacts.Masks;

    public static void Allow(int first, int second)
    {
        Masks[first] |= 1 << second;
        Masks[second] |= 1 << first;
    }

    /// <summary>Switches off all collisions, until <see cref="Allow"/> allows them again for some layers.</summary>
    public static void IgnoreAll() => Array.Clear(Masks);
}
