namespace Ferrox.WebRequest;

/// <summary>A helper gets no answer, or a bad one.</summary>
public sealed class WebRequestAgentHelperErrorEventArgs : FerroxEventArgs
{
    private WebRequestAgentHelperErrorEventArgs() { }

    public string ErrorMessage { get; private set; } = "";

    public static WebRequestAgentHelperErrorEventArgs Create(string errorMessage) => new() { ErrorMessage = errorMessage };

    public override void Clear() => ErrorMessage = "";
}
