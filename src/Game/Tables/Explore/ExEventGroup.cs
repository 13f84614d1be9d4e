namespace Proj_pavik;

/// <summary>The groups of events. The group decides in which cities an event can happen.</summary>
public enum ExEventGroup
{
    Talk = 1,
    Item = 2,
    Shop = 3,
    Smuggle = 4,
    Battle = 5,
}
