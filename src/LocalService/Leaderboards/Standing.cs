namespace Pavik.LocalService.Leaderboards;

/// <summary>An account's place on a leaderboard, from 1.</summary>
internal sealed record Standing(int Place, long Uid, int Score, string Name, string Avatar);
