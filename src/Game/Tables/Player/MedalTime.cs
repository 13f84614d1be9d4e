namespace Proj_pavik;

/// <summary>A season of the medal pass; only their number counts.</summary>
public sealed class MedalTime : ConfigRow
{
    public int StartTime;
    public int EndTime;
    public int pid;
}
