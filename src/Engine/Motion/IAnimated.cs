namespace Pavik.Engine;

/// <summary>A component that the engine advances every frame while it is running.</summary>
internal interface IAnimated
{
    /// <summary>The component's index in its <see cref="AnimatedComponentList"/>.</summary>
    int ListIndex { get; set; }

    void RunFrame(Clock clock);
}
