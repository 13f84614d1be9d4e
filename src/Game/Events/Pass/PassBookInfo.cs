namespace Proj_pavik;

/// <summary>One season of the pass. Seasons begin on different days for different players.</summary>
/// <param name="phase">The number of the season, from 1 on.</param>
/// <param name="loopIndex">The row of the table, from 1 on, whose rewards and missions the season has. After the last row, the first one follows again.</param>
/// <param name="EndTime">When the season ends, in seconds since 1970 in the player's local time.</param>
public sealed record PassBookInfo(int phase, int loopIndex, long EndTime);
