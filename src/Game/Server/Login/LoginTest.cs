namespace Proj_pavik;

/// <summary>Settings for tests: the device id and the type of user with which a developer logs in.</summary>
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
