namespace Pavik.Game.Tests;

/// <summary>Half an hour of play.</summary>
/// <param name="Day">From 1.</param>
/// <param name="IsFirst">Of its day.</param>
internal sealed record Sitting(int Day, DateTime Begin, bool IsFirst, bool IsOnline);
