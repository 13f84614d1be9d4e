namespace Proj_pavik;

/// <summary>Reminds players who are away.</summary>
[StandIn("notifications")]
public sealed class NotifyControl : ControlBase<NotifyControl>, IControl
{
    public bool ActiveUpdate { get; set; }

    public void OnInit() { }

    public void Updata(float elapsed, float realElapsed) { }

    public void OnDispose() { }

    /// <summary>Plans all reminders anew.</summary>
    public void SaveAppNotify() { }
}
