namespace Ferrox.WebRequest;

/// <summary>Reports that a web request has failed, so that there will be no answer.</summary>
public sealed class WebRequestFailureEventArgs : WebRequestBaseEventArgs
{
    private WebRequestFailureEventArgs(WebRequestTask task) : base(task) { }

    public string? ErrorMessage { get; private set; }

    public static WebRequestFailureEventArgs Create(WebRequestTask task, string errorMessage) => new(task) { ErrorMessage = errorMessage };

    public override void Clear()
    {
        base.Clear();
        ErrorMessage = null;
    }
}
