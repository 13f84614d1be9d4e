namespace Ferrox;

/// <summary>Plays music and sounds; everything that sounds lies below one object, which outlives scenes.</summary>
public sealed class AudioManager
{
    private SceneObject? root;

    public static AudioManager Instance { get; } = new();

    public void InitAudioManager()
    {
        if (root.IsAlive())
            return;
        root = new SceneObject("AudioRoot");
        Runtime.Current.Scenes.KeepAlive(root);
    }

    /// <summary>Ends every sound; the next game begins anew.</summary>
    public void Destroy()
    {
        if (root.IsAlive())
            root.Destroy();
    }
}
