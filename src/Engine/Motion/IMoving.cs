namespace Pavik.Engine;

/// <summary>A component that the engine advances every frame while it is running.</summary>
internal interface IMoving
{
    /// <summary>Its place in its list.</summary>
    int Slot { get; set; }

    void RunFrame(Clock clock);
}
