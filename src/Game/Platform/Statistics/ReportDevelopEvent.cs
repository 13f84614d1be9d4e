namespace Proj_pavik;

/// <summary>What is reported of a <see cref="DevelopObject"/>.</summary>
public enum ReportDevelopEvent
{
    DevelopUnlock = 0,
    DevelopLvUp = 1,
}
