/*
 * Meets IControl with empty methods: calling them changes nothing, and ActiveUpdate starts false.
 */
namespace Proj_pavik;

public sealed class TesrC : ControlBase<TesrC>, IControl
{
    public bool ActiveUpdate { get; set; }

    public void OnInit() { }

    public void Updata(float elapsed, float realElapsed) { }

    public void OnDispose() { }
}
