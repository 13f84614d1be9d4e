namespace Proj_pavik;

/// <summary>The items that most things are paid with, by their rows in the table of items.</summary>
public static class Currency
{
    public const int Energy = 1000;
    public const int Gold = 1001;
    public const int Diamonds = 1002;

    /// <summary>What voyages bring.</summary>
    public const int Renown = 1006;

    /// <summary>Stands for what is in the tank of voyages, which is not kept in the bag.</summary>
    public const int Fuel = 1065;
}
