namespace Ferrox;

/// <summary>The logic of one feature: initialised once at game start, stepped every frame, released at shutdown.</summary>
public interface IControl
{
    /// <summary>Read by the control itself; it is stepped in any case.</summary>
    bool ActiveUpdate { get; set; }

    void OnInit();

    void Updata(float elapsed, float realElapsed);

    void OnDispose();
}
