namespace Ferrox.WebRequest;

/// <summary>A request is about to be sent.</summary>
public sealed class WebRequestStartEventArgs : WebRequestBaseEventArgs
{
    private WebRequestStartEventArgs(WebRequestTask task) : base(task) { }

    public static WebRequestStartEventArgs Create(WebRequestTask task) => new(task);
}
