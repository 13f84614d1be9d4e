namespace Ferrox;

/// <summary>Tells people what a handle of <see cref="UpdateManager"/> is for.</summary>
public sealed record UpdateData(string actionName, string handle);
