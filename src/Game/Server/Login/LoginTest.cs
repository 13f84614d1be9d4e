namespace Proj_pavik;

/// <summary>For tests of the game: who a developer wants to be.</summary>
public sealed class LoginTest : Component
{
    public string DeviceId = "";
    public string userType = "";

    public static LoginTest? Ins { get; private set; }

    protected override void OnCreated()
    {
        Ins = this;
        Runtime.Current.Scenes.KeepAlive(SceneObject);
    }

    protected override void OnDestroyed()
    {
        if (Ins == this)
            Ins = null;
    }
}
