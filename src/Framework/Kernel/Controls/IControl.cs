namespace Ferrox;

/// <summary>The logic of one feature of the game. It is initialised when the game starts, updated in every frame, and disposed of when the game ends.</summary>
public interface IControl
{
    /// <summary>A flag for the control's own use. The game updates the control even if this is false.</summary>
    bool ActiveUpdate { get; set; }

    void OnInit();

    void Updata(float elapsed, float realElapsed);

    void OnDispose();
}
