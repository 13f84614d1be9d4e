namespace Pavik.Engine;

/// <summary>Calls a method of the playing object's components when a clip, running forwards, reaches a certain time.</summary>
[TemplateRecord]
public sealed class ClipEvent
{
    public float Time;

    /// <summary>The name of the public method to call.</summary>
    public string MethodName = "";

    /// <summary>The value that methods with an argument get.</summary>
    public string Argument = "";
}
