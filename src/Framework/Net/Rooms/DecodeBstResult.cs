namespace Ferrox.Net;

/// <summary>A received broadcast, taken apart.</summary>
public readonly record struct DecodeBstResult(object? Body);
