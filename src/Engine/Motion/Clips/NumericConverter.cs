namespace Pavik.Engine;

/// <summary>Converts values of one type to up to four numbers, and back.</summary>
internal sealed record NumericConverter<T>(int NumberCount, Func<T, Vector4> ToNumbers, Func<Vector4, T> FromNumbers);
