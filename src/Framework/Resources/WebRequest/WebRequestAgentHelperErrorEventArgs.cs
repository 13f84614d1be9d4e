namespace Ferrox.WebRequest;

/// <summary>Reports that a helper has received an error or no answer to a web request.</summary>
public sealed class WebRequestAgentHelperErrorEventArgs : FerroxEventArgs
{
    private WebRequestAgentHelperErrorEventArgs() { }

    public string ErrorMessage { get; private set; } = "";

    public static WebRequestAgentHelperErrorEventArgs Create(string errorMessage) => new() { ErrorMessage = errorMessage };

    public override void Clear() => ErrorMessage = "";
}
