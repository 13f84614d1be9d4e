namespace Pavik.Engine;

/// <summary>Base class of assets that only hold data. Content files set their fields.</summary>
public abstract class DataAsset : Asset;
