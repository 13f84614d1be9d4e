namespace Ferrox.WebRequest;

/// <summary>Reports that a web request is about to be sent.</summary>
public sealed class WebRequestStartEventArgs : WebRequestBaseEventArgs
{
    private WebRequestStartEventArgs(WebRequestTask task) : base(task) { }

    public static WebRequestStartEventArgs Create(WebRequestTask task) => new(task);
}
