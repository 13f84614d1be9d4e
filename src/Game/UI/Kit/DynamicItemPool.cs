/*
 * Keeps no state beyond the ActiveUpdate flag; starting, updating and disposing it do nothing.
 */
namespace Proj_pavik;

[StandIn("shared widgets")]
public sealed class DynamicItemPool : ControlBase<DynamicItemPool>, IControl
{
    public bool ActiveUpdate { get; set; }

    public void OnInit() { }

    public void Updata(float elapsed, float realElapsed) { }

    public void OnDispose() { }
}
