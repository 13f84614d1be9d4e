namespace Pavik.Engine;

/// <summary>A component that draws its graphic with another material than the graphic names.</summary>
public interface IMaterialEffect
{
    bool IsRunning { get; }

    Material? ModifyMaterial(Material? material);
}
