namespace Pavik.LocalService.Leaderboards;

/// <summary>An account on a leaderboard. The best place is 1.</summary>
internal sealed record Standing(int Place, long Uid, int Score, string Name, string Avatar);
