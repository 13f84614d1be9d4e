namespace Pavik.Game.Tests;

/// <summary>Half an hour of play.</summary>
/// <param name="Day">The number of the day, from 1.</param>
/// <param name="IsFirstOfDay">Whether it is the first sitting of its day.</param>
internal sealed record PlaySession(int Day, DateTime StartTime, bool IsFirstOfDay, bool IsOnline);
