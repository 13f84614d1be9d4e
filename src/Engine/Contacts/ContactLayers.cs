namespace Pavik.Engine;

/// <summary>Which layers' colliders meet; at first all do.</summary>
public static class ContactLayers
{
    public const int Count = 32;

    /// <summary>Every layer, for queries that take all.</summary>
    public const int All = -1;

    private static int[] Masks => Runtime.Current.Contacts.Masks;

    public static void Allow(int first, int second)
    {
        Masks[first] |= 1 << second;
        Masks[second] |= 1 << first;
    }

    /// <summary>No layer meets any other until told to.</summary>
    public static void IgnoreAll() => Array.Clear(Masks);
}
