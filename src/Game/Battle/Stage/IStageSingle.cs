namespace Proj_pavik;

/// <summary>A service that begins afresh with every battle.</summary>
public interface IStageSingle
{
    /// <summary>Prepares for the coming battle or scene.</summary>
    void ReInit();

    /// <summary>Drops what belongs to the ending one.</summary>
    void Release();
}
