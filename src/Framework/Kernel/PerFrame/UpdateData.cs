namespace Ferrox;

/// <summary>Describes for developers what a callback of <see cref="UpdateManager"/> does.</summary>
public sealed record UpdateData(string actionName, string handle);
