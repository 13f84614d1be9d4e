namespace Proj_pavik;

/// <summary>A service that battles use. It is reset for each battle.</summary>
public interface IStageSingle
{
    /// <summary>Prepares for the coming battle or scene.</summary>
    void ReInit();

    /// <summary>Called when a battle ends: drops everything that belongs to it.</summary>
    void Release();
}
