namespace Pavik.Engine;

/// <summary>A notice to the components of the playing object, sent when a clip passes its time forwards.</summary>
[TemplateRecord]
public sealed class ClipEvent
{
    public float Time;

    /// <summary>The name of the public method to call.</summary>
    public string Notice = "";

    /// <summary>Handed to methods that take an argument.</summary>
    public string Argument = "";
}
