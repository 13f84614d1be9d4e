namespace Proj_pavik;

/// <summary>The ids of items that serve as money, such as gold and diamonds.</summary>
public static class Currency
{
    public const int Energy = 1000;
    public const int Gold = 1001;
    public const int Diamonds = 1002;

    /// <summary>The honour that the player earns in the explore mode.</summary>
    public const int Renown = 1006;

    /// <summary>The fuel of the explore mode. This id is only for showing and giving fuel; the explore mode stores the amount itself, not the bag.</summary>
    public const int Fuel = 1065;
}
