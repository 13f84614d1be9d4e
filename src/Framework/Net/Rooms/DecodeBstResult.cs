namespace Ferrox.Net;

/// <summary>The decoded content of a received broadcast.</summary>
public readonly record struct DecodeBstResult(object? Body);
