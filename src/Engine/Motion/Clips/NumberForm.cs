namespace Pavik.Engine;

/// <summary>How a value is written as up to four numbers, and made from them again.</summary>
internal sealed record NumberForm<T>(int Count, Func<T, Vector4> ToNumbers, Func<Vector4, T> FromNumbers);
