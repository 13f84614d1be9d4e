namespace Proj_pavik;

/// <summary>Whether the player got or spent an item.</summary>
public enum ReportItemEvent
{
    ItemGet = 0,
    ItemCost = 1,
}
