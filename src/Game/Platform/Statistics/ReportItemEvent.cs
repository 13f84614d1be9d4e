namespace Proj_pavik;

/// <summary>Which way an item went.</summary>
public enum ReportItemEvent
{
    ItemGet = 0,
    ItemCost = 1,
}
