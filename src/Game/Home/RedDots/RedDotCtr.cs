using Ferrox.RedDot;

namespace Proj_pavik;

/// <summary>Has the red dots of the game look again.</summary>
[StandIn("home screen")]
public sealed class RedDotCtr : ControlBase<RedDotCtr>, IControl
{
    public bool ActiveUpdate { get; set; }

    public void OnInit() { }

    public void Updata(float elapsed, float realElapsed) { }

    public void OnDispose() { }

    /// <param name="args">Which one of them; all without it.</param>
    public void NotifyAll(RedDotType type, RedDotArgsBase? args = null) { }
}
