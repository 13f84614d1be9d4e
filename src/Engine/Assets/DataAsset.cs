namespace Pavik.Engine;

/// <summary>An asset that is nothing but its fields, as a content file writes them down.</summary>
public abstract class DataAsset : Asset;
