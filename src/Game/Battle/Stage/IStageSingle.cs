namespace Proj_pavik;

/// <summary>A service that battles and the home screen use. It is reset for each of them.</summary>
public interface IStageSingle
{
    /// <summary>Prepares the service, shortly before a battle or the home screen begins.</summary>
    void ReInit();

    /// <summary>Called before the next scene is loaded: drops everything that belongs to the old one.</summary>
    void Release();
}
