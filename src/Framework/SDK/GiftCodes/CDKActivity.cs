namespace VexaSDK;

/// <summary>A promotion for which there are gift codes.</summary>
public sealed record CDKActivity(int id, string name);
