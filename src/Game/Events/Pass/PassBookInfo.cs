namespace Proj_pavik;

/// <summary>One season of the pass, as a player has it.</summary>
/// <param name="phase">Counts the player's seasons from 1 on.</param>
/// <param name="loopIndex">Whose rewards and missions it has, from 1 on; they come round again.</param>
/// <param name="EndTime">In seconds since 1970, as a clock on the player's wall shows them.</param>
public sealed record PassBookInfo(int phase, int loopIndex, long EndTime);
