namespace Proj_pavik;

/// <summary>A season of the season pass. The game uses only the number of these rows.</summary>
public sealed class MedalTime : ConfigRow
{
    public int StartTime;
    public int EndTime;
    public int pid;
}
