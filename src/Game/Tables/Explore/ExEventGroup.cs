namespace Proj_pavik;

/// <summary>What kind of event it is, which decides the cities where it may come.</summary>
public enum ExEventGroup
{
    Talk = 1,
    Item = 2,
    Shop = 3,
    Smuggle = 4,
    Battle = 5,
}
