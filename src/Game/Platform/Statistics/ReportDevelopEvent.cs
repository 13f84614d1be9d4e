namespace Proj_pavik;

/// <summary>What happens to something that grows.</summary>
public enum ReportDevelopEvent
{
    DevelopUnlock = 0,
    DevelopLvUp = 1,
}
